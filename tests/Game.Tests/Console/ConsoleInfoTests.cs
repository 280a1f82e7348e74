/*
 * Checks the two system info windows: one whose sections and records can be changed and turned
 * into a report, and a plain one whose last widget holds the button that copies its text to the
 * clipboard.
 */
namespace Tidemark.Game.Tests;

public sealed class ConsoleInfoTests
{
    [Fact]
    public void FactsAreAddedAndReplacedUntilTheConsoleIsThere()
    {
        using var bench = ConsoleBench.With(static page => page.Place(new SystemInfoWindow()), out var window);
        window.GetSection("Project")!.AddOrReplaceRecord("VERSION", "7");
        window.AddSection("Weather").AddRecord("Wind", "").AddRecord("Rain", "much");
        // Records are found whatever their case, so "rain" removes "Rain". Sections are not:
        // "weather" does not find "Weather" below.
        Assert.True(window.GetSection("Weather")!.RemoveRecord("rain"));
        var report = window.CreateReport().Split(Environment.NewLine);
        Assert.Equal(["Project", "=======", "VERSION: 7"], report[..3]);
        // The report ends with a line break, hence the empty last entry. A record with an empty
        // value keeps its colon and space.
        Assert.Equal(["", "Weather", "=======", "Wind: ", ""], report[^5..]);
        Assert.Equal((window.IndexOfSection("Weather") - 1, false), (window.IndexOfSection("Misc"), window.ContainsSection("weather")));
    }

    [Fact]
    public void ThePlainListTellsTheSameAndCopiesIt()
    {
        using var bench = ConsoleBench.With(static page => page.AddSystemInfoWindow(), out var window);
        bench.World.Ui.Click(window.Widgets[^1].RectTransform.SceneObject.GetComponentInChildren<ConsoleButton>()!);
        var report = ConsoleUtils.Clipboard;
        Assert.StartsWith($"Project{Environment.NewLine}    ", report, StringComparison.Ordinal);
        Assert.Contains("    Multithreaded rendering: ", report, StringComparison.Ordinal);
        Assert.Contains("    IDFA: ", report, StringComparison.Ordinal);
        Assert.DoesNotContain("Requesting", report, StringComparison.Ordinal);
    }
}
