namespace Tidemark.Game.Tests;

public sealed class BackButtonTests
{
    [Fact]
    public void WhoIsOpenWaitsOnceForTheBackButton()
    {
        using var log = new LogCapture();
        var (controller, page) = (new InputSystemBackButtonController(), new Page());
        controller.Add(page);
        controller.Add(page);
        Assert.Equal((1, "The handelr page already exists in queue."), (controller.Count, Assert.Single(log.Warnings)));
        controller.Remove(page);
        Assert.Equal(0, controller.Count);
    }

    private sealed class Page : IBackButtonHandler
    {
        public void OnBackButtonPressed(IBackButtonPressedEventArgs args) => args.Suppress();
        public override string ToString() => "page";
    }
}
