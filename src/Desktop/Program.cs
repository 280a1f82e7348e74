using Tidemark.Desktop;

return Launcher.Run(args);
