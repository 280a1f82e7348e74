using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests;

/// <summary>Sits before the game in test mode, and uses the console as one does: by what is written on it.</summary>
internal sealed class Developer : IDisposable
{
    private const float Moment = 0.6f;                  // seconds; every motion of the console is over then

    /// <param name="level">The level to start in; null for that of a new game.</param>
    /// <param name="prepare">Called before the game starts.</param>
    public Developer(string? level = GameSaveData.LevelName, bool isTest = true, Action<World>? prepare = null) => Level = new PlayedLevel(level, prepare: world =>
    {
        GameTest.isEnabled = isTest;
        prepare?.Invoke(world);
    });

    public PlayedLevel Level { get; }
    public World World => Level.World;
    public GameSaveData Save => Level.Save;
    public IDevConsole? Console => ServiceNullableSingleton<IDevConsole>.Instance;

    private ConsoleDashboard Dashboard => ((DevConsole)Console!).Dashboard!;

    public void Dispose() => Level.Dispose();

    public void PressHotKey()
    {
        World.Input.Hold(Key.LeftCtrl);
        Strike(Key.D);
        World.Input.Release(Key.LeftCtrl);
        World.Run(Moment);
    }

    public void Strike(Key key)
    {
        World.Input.Hold(key);
        World.Tick();
        World.Input.Release(key);
        World.Tick();
    }

    public void Write(string text)
    {
        foreach (var letter in text)
        {
            World.Input.Type(letter.ToString());
            World.Tick();
        }
    }

    /// <summary>The next widget behind a title, in reading order.</summary>
    /// <param name="isIt">Which widget is meant; null for the first one.</param>
    public T Find<T>(string title, Predicate<T>? isIt = null) where T : Component
    {
        var all = Dashboard.GetComponentsInChildren<Component>();
        var label = all.FindIndex(part => part is Text text && text.Value == title && part.GetComponentInParent<Button>() is null);
        if (label < 0)
            throw new ArgumentException($"The console does not show '{title}'.", nameof(title));
        return all.Skip(label).OfType<T>().FirstOrDefault(part => isIt?.Invoke(part) ?? true)
            ?? throw new ArgumentException($"There is no such {typeof(T).Name} behind '{title}'.", nameof(title));
    }

    /// <summary>Presses the next button with that text behind a title.</summary>
    public void Press(string title, string button) => Tap(Find<ConsoleButton>(title, found => found.Text == button));

    public void Tap(Component widget)
    {
        widget.GetComponentInParent<ScrollView>()?.Show(widget.GetComponent<Box>()!);
        World.Ui.Click(widget);
        World.Tick();
    }

    /// <summary>Picks from the list beside a title.</summary>
    public void Choose(string title, string option)
    {
        var list = Find<Dropdown>(title);
        Tap(list);
        var item = list.SceneObject.Find("List")!.GetComponentsInChildren<Button>().Find(item => item.GetComponentInChildren<Text>()?.Value == option)
            ?? throw new ArgumentException($"The list beside '{title}' does not offer '{option}'.", nameof(option));
        Tap(item);
    }
}
