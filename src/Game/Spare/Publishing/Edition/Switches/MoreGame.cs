namespace Tidemark.Game.Edition;

/// <summary>A button to the publisher's other games, which some channels show.</summary>
public sealed class MoreGame : Component
{
    [Authored(IsMain = true)] private LoomButton _moreGame = null!;

    protected override void OnCreated() => _moreGame.SceneObject.SetActive(GameTest.isOppoChanel);

    protected override void OnStarted()
    {
        _moreGame.SceneObject.SetActive(GameTest.isOppoChanel);
        _moreGame.OnClick += Open;
    }

    protected override void OnDisabled() => _moreGame.OnClick -= Open;

    private static void Open()
    {
        Log.Info("更多精彩");
        Tessel.Current.Pay.OpenMoreGame();
    }
}
