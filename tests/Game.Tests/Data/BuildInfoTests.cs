namespace Tidemark.Game.Tests;

public sealed class BuildInfoTests
{
    [Theory]
    [InlineData("1.4", 12, "1.4.0.12")]
    [InlineData("1.4.2", -3, "1.4.2.0")]
    [InlineData("1.4.2.9", 57, "1.4.2.57")]
    [InlineData("1.4.2.9", 0, "1.4.2.9")]
    [InlineData("summer", 57, null)]
    public void TheRevisionIsTheLastPartOfTheVersion(string text, int revision, string? expected)
    {
        using var log = new LogCapture();
        Assert.Equal(expected, BuildInfoData.Complete(text, revision)?.ToString());
        Assert.Equal(expected is null, log.Warnings.Any());
    }
}
