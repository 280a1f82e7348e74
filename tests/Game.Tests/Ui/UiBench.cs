namespace Tidemark.Game.Tests;

/// <summary>
/// A small world with whatever a test puts on the screen, and with the services that widgets use. Make it inside the test: what is
/// awaited comes back to the thread that made the world, and the test runner has a context of its own for everything outside.
/// </summary>
internal sealed class UiBench : IDisposable
{
    private const string Texts = """
        key,en-US,ru-RU,de-DE,fr-FR,es-ES,it-IT,pt-PT,ja-JP,zh-CN,ko-KR,hi,ar
        _enable_lang,+,,,,,,,,+
        not_enough_money_key,Not enough coins,,,,,,,,金币不足
        """;

    public UiBench(string scene, params (string File, string Text)[] files) : this(MakeContent(files), scene) { }

    private UiBench(ContentLibrary content, string scene)
    {
        content.AddText("Bench.scene.yaml", scene);
        World = new World(content, TestWorld.FirstDay, new Platform { Window = Window }) { ThrowsErrors = true };
        AppHost.CreateDefault()
            .AddLocalizationService(new LocalizationServiceConfig { LocalizationProvider = ZephkitCsvLocalizationProvider.CreateFromFile(new StringReader(Texts)) })
            .AddConfigureAction(AppHostLayer.CommonServiceModules, host =>
            {
                host.ServiceContainer.CreateService<IHapticService>(Feelings).ExclusivelyBindTo<IHapticService>().AsSingleton();
                host.ServiceContainer.CreateService<IAudioService>(Sounds).ExclusivelyBindTo<IAudioService>().AsSingleton();
            })
            .AddLoomkit()
            .Run();
        World.Tick();
        Scene = World.LoadScene("Bench");
        World.Tick();
    }

    /// <summary>A bench with the content of the game.</summary>
    public static UiBench WithContent(string scene) => new(GameContent.Read(), scene);

    public HeadlessWindow Window { get; } = new();
    public World World { get; }
    public Scene Scene { get; }

    /// <summary>The sounds that were played.</summary>
    public SoundDiary Sounds { get; } = new();

    /// <summary>The shakes that the player's hand has felt.</summary>
    public FeltDiary Feelings { get; } = new();

    /// <summary>The component at a path of the scene.</summary>
    public T Get<T>(string path) where T : class => Scene.Find(path)!.GetComponent<T>()!;

    public void Run(float seconds) => World.Run(seconds);

    /// <summary>Touches a widget as a player would.</summary>
    /// <param name="seconds">How long the finger stays.</param>
    public void Tap(Component widget, float seconds = 0)
    {
        World.Ui.Press(widget);
        World.Run(seconds);
        World.Ui.Release();
        World.Tick();
    }

    public void Dispose() => World.Dispose();

    private static ContentLibrary MakeContent((string File, string Text)[] files)
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly, typeof(UiBench).Assembly);
        content.AddText("AudioLibrary.settings.yaml", "defaultButtonClick: Click\ndefaultToggleClick: Switch\ndefaultScreenOpening: Open");
        foreach (var sound in (string[])["Click", "Switch", "Open"])
            content.AddText($"{sound}.sound.yaml", "voices: [{ pitch: 440 }]");
        foreach (var (file, text) in files)
            content.AddText(file, text);
        return content;
    }
}
