namespace Tidemark.Game.Tests.Cloud;

public sealed class SocialUserTests
{
    [Fact]
    public void AnIdThatCannotBeReadJustNowIsNotReplaced()
    {
        using var world = TestWorld.Create();
        using var log = new LogCapture();
        var path = world.Files.PathOf(SocialUser.FileName);
        File.WriteAllText(path, "my-only-id");
        using (new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None))
            SocialUser.Current.Authenticate(Assert.False);
        SocialUser.Current.Authenticate(Assert.True);
        Assert.Equal("my-only-id", SocialUser.Current.Id);
    }
}
