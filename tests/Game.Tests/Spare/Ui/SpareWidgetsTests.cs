namespace Tidemark.Game.Tests;

public sealed class SpareWidgetsTests
{
    [Fact]
    public void WidgetsWithoutAPlaceStillWork()
    {
        using var game = UiBench.WithContent("/Hud: { prefab: GameHud }");
        TestWorld.BeginSave();
        SpareWidgetsScreen.Show();
        game.Run(0.5f);
        var screen = UIScreenLayout.FindScreen<SpareWidgetsScreen>()!;
        var lamp = Get<ButtonStateModule>("Buttons/Coins");
        foreach (var key in (string[])["Buttons/Keys/Smart/Key", "Buttons/Keys/Low/Key", "Buttons/Coins"])
            game.Tap(Get<LoomButton>(key));
        Assert.False(lamp.IsButtonActive);

        game.Tap(Get<TabButton>("Tabs/Numbers"));
        game.Run(1);
        Assert.Equal((false, true), (lamp.SceneObject.IsActiveInHierarchy, Get<TabPage>("Numbers").IsSelected));
        Assert.Equal(("3", "30%"), (Get<Text>("Numbers/Presses").Value, Get<Text>("Numbers/Bar/Value").Value));
        Assert.StartsWith("01:2", Get<Text>("Left").Value, StringComparison.Ordinal);

        game.Tap(Get<TabButton>("Tabs/Places"));
        game.Run(0.1f);
        var frame = Get<Box>("Places/Frame/Size");
        game.Tap(Get<LoomButton>("Places/Sizes/Larger"));
        Assert.Equal((210f, 2.1f), (frame.Rect.Width, Get<UIScaleFitter>("Places/Frame/Size/Picture").Transform.LocalScale.X));
        game.Tap(Get<LoomButton>("Places/Views/Heart"));
        Assert.Equal((false, true), (Get<Image>("Places/Views/Shown/Star").SceneObject.IsActive, Get<Image>("Places/Views/Shown/Heart").SceneObject.IsActive));

        T Get<T>(string path) where T : class => screen.SceneObject.Find("Panel/" + path)!.GetComponent<T>()!;
    }
}
