namespace Tidemark.Game;

/// <summary>Opens and closes the console by a key.</summary>
public sealed class HotKeyTrigger(Key key, KeyModifiers modifiers) : IDevConsoleTrigger
{
    private HotKeyEngineInputHandler? _inputHandler;

    public void BindToDevConsole(IDevConsoleDesigner designer, IDevConsole console)
    {
        if (key == Key.None)
        {
            Log.Warning($"Failed to handle key '{key}'. Not implemented.");
            return;
        }
        if (!_inputHandler.IsAlive())
        {
            var home = World.Current.CreateObject(nameof(HotKeyEngineInputHandler));
            World.Current.Keep(home);
            _inputHandler = home.AddComponent<HotKeyEngineInputHandler>();
        }
        _inputHandler.Listen(console, key, modifiers);
    }
}
