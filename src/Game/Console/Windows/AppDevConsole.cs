using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>The console of this game. The game stands still while the console is open.</summary>
public sealed class AppDevConsole : DevConsole
{
    /// <summary>The name under which the statistics list the goods and coins that the console gives and takes.</summary>
    public const string AnalyticsPlacement = "dev_console";

    /// <summary>The drawing order of the console, above every screen of the game.</summary>
    private const int CanvasOrder = 1000;

    public static void Configure(DevConsoleConfig config)
    {
        config.Canvas.SortingOrder = CanvasOrder;
        config.ConsoleTriggers.Add(new HotKeyTrigger(Key.D, KeyModifiers.Ctrl));
        config.ConsoleTriggers.Add(new ThreeFingersTapTrigger());
        // The backpack button of the HUD is in the same corner, so this button is placed higher up.
        config.ConsoleTriggers.Add(new OverlayButtonTrigger().SetDefaultPosition(new Vector2(-100, 330), Vector2.UnitX));
    }

    protected override void OnInitialize(IDevConsoleDesigner designer)
    {
        designer.AddFpsMeterOverlay();
        designer.AddEngineLogPage().SetShowErrors(true);

        var general = designer.AddPage("General", scrollable: true);
        MoveToPage(general);
        general.AddWidget(new GeneralConsoleWindow(this));
        general.AddWidget(new StrokesConsoleWindow());
        general.AddWidget(new ResourcesConsoleWindow());
        general.AddWidget(new HomeConsoleWindow());
        general.AddWidget(new GameplayConsoleWindow(Close));
        general.AddWidget(new HapticConsoleWindow());

        var saves = designer.AddPage("", scrollable: true);
        saves.AddWidget(new SavesConsoleWindow());
        saves.AddWidget(new CloudSavesConsoleWindow(Close));
        saves.AddWidget(new GraphicsConsoleWindow());
        saves.AddWidget(new SoundConsoleWindow());
        saves.AddWidget(new CrashConsoleWindow());

        designer.AddPage("", scrollable: true).AddSystemInfoWindow().GetOrAddSection("Project")
            .AddOrReplaceRecord("Zephkit version", Zephkit.Current.Core.Version.ToString(CultureInfo.InvariantCulture))
            .AddOrReplaceRecord("Version", BuildInfo.Version?.ToString() ?? "")
            .AddOrReplaceRecord("Commit id", BuildInfo.CommitId);
    }

    protected override void OnConsoleOpening() => World.Current.Clock.Pause(this);
    protected override void OnConsoleClosed() => World.Current.Clock.Resume(this);
}
