namespace Tidemark.Desktop.Tests;

public sealed class HomePathsTests
{
    [Theory]
    [InlineData("/home/ada", "Access to '/home/ada/.cache/x' and /media/ada/stick is denied, ada.", "Access to '~/.cache/x' and /media/~/stick is denied, ada.")]
    [InlineData(@"C:\Users\Ada", @"in c:\users\ada\Games\a.cs:line 3", @"in ~\Games\a.cs:line 3")]
    [InlineData("", "/srv/game/content", "/srv/game/content")]
    public void TheLogDoesNotNameThePlayer(string home, string text, string expected) => Assert.Equal(expected, HomePaths.Hide(text, home, home.Length == 0 ? "" : "ada"));
}
