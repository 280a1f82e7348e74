using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

/// <summary>A world without a level, with publishers that do what the test says. Make it inside the test, see <see cref="UiBench"/>.</summary>
internal sealed class PublishingBench : IDisposable
{
    public PublishingBench(ContentLibrary? content = null)
    {
        World = TestWorld.Create(content ?? new ContentLibrary(typeof(Helpers).Assembly));
        if (content is null)
            Tessel.Current.Ads = Ads;
        Tessel.Current.Statistics = Statistics;
        Zephkit.Current.Analytics = Reports;
    }

    public World World { get; }
    public ScriptedAds Ads { get; } = new();
    public StatisticsLog Statistics { get; } = new();
    public ReportLog Reports { get; } = new();

    /// <summary>The answers that came back after videos.</summary>
    public List<string> Answers { get; } = [];

    /// <summary>Touches a widget as a player would.</summary>
    public void Tap(string scene, string path)
    {
        World.Ui.Click(World.FindScene(scene)!.Find(path)!.GetComponent<Button>()!);
        World.Tick();
    }

    public void Run(float seconds) => World.Run(seconds);

    public void OpenVideo(string name) => AD.OpenVideo(
        name,
        () => Answers.Add($"{name} played"),
        () => Answers.Add($"{name} failed"),
        () => Answers.Add($"{name} not ready"),
        () => Answers.Add($"{name} completed"));

    public void Dispose() => World.Dispose();
}
