namespace Tidemark.Game.Tests;

public sealed class AlertTests
{
    private const string Alert = """
        CommonAlert: { content: /Box, contentCanvasGroup: /Box, shade: /Shade, textView: /Box/Text, localizedText: /Box/Text, loadingIndicator: /Box/Waiting }
        /Shade: { Image: { color: 00000080 } }
        /Box: { Box: { anchor: Center, size: 400 200 }, Group:, Image:, /Text: { Text:, LocalizedTextModule: }, /Waiting: }
        """;

    private static readonly (string, string)[] Files = [("Alert.prefab.yaml", Alert), ("DefaultAlertsController.prefab.yaml", "{ Canvas: { order: 500 }, AlertsController: { alertTemplate: Alert } }")];

    [Fact]
    public void AMessageIsTranslatedAndGoesByItself()
    {
        using var game = new UiBench("/Level:", Files);
        game.World.Clock.Pause(this);
        AlertsService.Instance.ShowMessage("", "not_enough_money_key", 0.8f);
        var alert = game.World.Find<CommonAlert>()!;
        Assert.Equal("Not enough coins", alert.GetComponentInChildren<Text>()!.Value);
        game.Run(1);
        Assert.True(alert.IsAlive());
        game.Run(0.6f);
        Assert.False(alert.IsAlive());
    }

    [Fact]
    public void AWaitingSignStaysThroughTouchesAndLevelsUntilItIsClosed()
    {
        using var game = new UiBench("/Level:", Files);
        AlertsService.Instance.ShowLoadingIndicatorWithTag("shop");
        AlertsService.Instance.ShowLoadingIndicatorWithTag("shop");
        var first = game.World.FindAll<CommonAlert>()[0];
        game.World.UnloadSceneAsync(game.Scene);
        game.Run(3);
        game.Tap(game.World.FindAll<CommonAlert>()[1]);
        game.Run(1);
        Assert.Equal(2, game.World.FindAll<CommonAlert>().Count);

        AlertsService.Instance.CloseAlert("shop");
        game.Run(1);
        Assert.False(first.IsAlive());
        Assert.Single(game.World.FindAll<CommonAlert>());
    }

    [Fact]
    public void AHintLetsThePlayerGoOnAndGoesWhenItIsTouched()
    {
        using var game = new UiBench("/Level: { Canvas:, /Button: { Box: { anchor: Bottom, size: 200 100 }, LoomButton: } }", Files);
        AlertsService.Instance.ShowHint("Hold to run", duration: 0);
        game.Run(5);
        var alert = game.World.Find<CommonAlert>()!;
        game.Tap(game.Get<LoomButton>("Level/Button"));
        game.Run(1);
        Assert.True(alert.IsAlive());
        game.Tap(alert.SceneObject.Find("Box")!.GetComponent<Box>()!);
        game.Run(1);
        Assert.False(alert.IsAlive());
    }
}
