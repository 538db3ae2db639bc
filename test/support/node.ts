// Set-up of every unit test: the engine adds its stand-ins for the browser's canvas here.
