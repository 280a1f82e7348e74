namespace Tidemark.Game.Tests;

public sealed class ButtonTests
{
    private const string Buttons = """
        /Hud:
          Canvas:
          /Plain: { Box: { size: 200 100, offset: 0 600, anchor: Center }, Plate: { depth: 8 }, LoomButton:, SinkingPlate:, /Label: { Text: Go } }
          /Scalable: { Box: { size: 200 100, offset: 0 400, anchor: Center }, Image:, ScalableLoomButton: }
          /Clickable: { Box: { size: 200 100, offset: 0 200, anchor: Center }, Image:, ClickableLoomButton: }
          /Key:
            Box: { size: 200 100, anchor: Center }
            SmartLoomButton: { background: /Ground, side: /Side, top: /Top }
            /Ground: { Image: }
            /Side: { Box: { anchor: Stretch, size: 0 -10 }, Image: }
            /Top: { Box: { anchor: Stretch, size: 0 -25, offset: 0 7.5 }, Image: }
          /Price:
            Box: { size: 200 100, offset: 0 -200, anchor: Center }
            Image:
            LoomButton:
            CurrencyButtonModule: { costText: /Cost, placement: shop }
            /Cost: { Text: }
        """;

    [Fact]
    public void AButtonAnswersTheFingerAndALongPressOnceMore()
    {
        using var hud = new UiBench(Buttons);
        var (button, clicks) = (hud.Get<LoomButton>("Hud/Plain"), 0);
        button.OnClick += () => clicks++;
        hud.Tap(button, 0.1f);
        Assert.Equal((1, "Click"), (clicks, Assert.Single(hud.Sounds.Names)));
        Assert.Equal([HapticFeedbackType.LightImpact], hud.Feelings.Kinds);
        hud.Tap(button, 0.3f);
        Assert.Equal([HapticFeedbackType.LightImpact, HapticFeedbackType.LightImpact, HapticFeedbackType.SoftLightImpact], hud.Feelings.Kinds);

        button.IsInteractable = false;
        hud.Tap(button);
        Assert.Equal((2, 3), (clicks, hud.Sounds.Names.Count));
    }

    [Fact]
    public void APlateSinksWithItsLabelAndComesBack()
    {
        using var hud = new UiBench(Buttons);
        var (button, label) = (hud.Get<LoomButton>("Hud/Plain"), hud.Scene.Find("Hud/Plain/Label")!.Transform);
        var place = label.LocalPosition;
        hud.World.Ui.Press(button);
        Assert.Equal(place.Y - 6, label.LocalPosition.Y);
        hud.World.Ui.Release();
        Assert.Equal(place, label.LocalPosition);
        hud.World.Ui.Press(button);
        button.SceneObject.SetActive(false);
        Assert.Equal(place, label.LocalPosition);
    }

    [Theory]
    [InlineData("Scalable")]
    [InlineData("Clickable")]
    [InlineData("Key")]
    public void AButtonThatMayNotBeUsedStaysStill(string name)
    {
        using var hud = new UiBench(Buttons);
        var button = hud.Get<LoomButton>($"Hud/{name}");
        button.IsInteractable = false;
        var before = Describe(button);
        hud.World.Ui.Press(button);
        hud.Run(0.2f);
        Assert.Equal(before, Describe(button));
        hud.World.Ui.Release();
        Assert.Empty(hud.Sounds.Names);

        button.IsInteractable = true;
        hud.World.Ui.Press(button);
        hud.Run(0.2f);
        Assert.NotEqual(before, Describe(button));
        hud.World.Ui.Release();
        hud.Run(0.2f);
        Assert.Equal(before, Describe(button));
    }

    [Fact]
    public void APriceIsPaidOnceOrTellsWhatIsMissing()
    {
        using var hud = new UiBench(Buttons);
        TestWorld.BeginSave();
        var save = LoomGameSaveData.Instance!;
        save.SetCurrency((int)Currency.Gold, 40, "test");
        var (button, price) = (hud.Get<LoomButton>("Hud/Price"), hud.Get<CurrencyButtonModule>("Hud/Price"));
        var diary = new List<string>();
        price.SuccessPurchase += () => diary.Add("bought");
        price.NotEnough += missing => diary.Add($"{missing} missing");
        save.CurrencyChanged += (_, value, _, placement) => diary.Add($"{value} left, {placement}");

        Show(100);
        hud.Tap(button);
        Show(30);
        hud.Tap(button);
        hud.Tap(button);
        Assert.Equal(["60 missing", "10 left, shop", "bought"], diary);
        Show(10);
        hud.Tap(button);
        Assert.Equal(5, diary.Count);

        void Show(int cost)
        {
            price.Init((int)Currency.Gold, cost);
            hud.Run(IPrice.DoublePress);
        }
    }

    /// <summary>Where the price stays the same, as in an exchange, each click counts.</summary>
    [Theory]
    [InlineData(30, 1)]
    [InlineData(20, 2)]
    public void ADoubleClickBuysNothingAtAPriceThatThePlayerHasNotSeen(int next, int count)
    {
        using var hud = new UiBench(Buttons);
        TestWorld.BeginSave();
        LoomGameSaveData.Instance!.SetCurrency((int)Currency.Gold, 100, "test");
        var (button, price) = (hud.Get<LoomButton>("Hud/Price"), hud.Get<CurrencyButtonModule>("Hud/Price"));
        var bought = 0;
        price.SuccessPurchase += () =>
        {
            bought++;
            price.Init((int)Currency.Gold, next);
        };
        price.Init((int)Currency.Gold, 20);
        hud.Run(1);
        hud.Tap(button, 0.05f);
        hud.Tap(button, 0.05f);
        Assert.Equal(count, bought);
        hud.Run(IPrice.DoublePress);
        hud.Tap(button);
        Assert.Equal(count + 1, bought);
    }

    [Fact]
    public void APriceIsNeverLostFromSight()
    {
        using var hud = new UiBench(Buttons);
        var (price, cost) = (hud.Get<CurrencyButtonModule>("Hud/Price"), hud.Scene.Find("Hud/Price/Cost")!);
        price.Init(0, 5);
        Assert.False(cost.IsActive);
        hud.World.Tick();
        Assert.True(cost.IsActive);

        price.Init(0, 6);
        price.SceneObject.SetActive(false);
        price.Init(0, 7);
        hud.World.Tick();
        price.SceneObject.SetActive(true);
        Assert.Equal((true, "7"), (cost.IsActive, cost.GetComponent<Text>()!.Value));
    }

    private static string Describe(LoomButton button)
    {
        var text = $"{button.Transform.LocalScale} {button.GetComponent<Box>()!.Rect}";
        foreach (var part in button.Transform.Children)
            text += $" {part.GetComponent<Box>()!.Rect} {part.LocalPosition}";
        return text;
    }
}
