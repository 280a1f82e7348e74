using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class TaskCardTests
{
    private static readonly TaskCardData Task = new() { DescriptionKey = "collect_wood_key", TargetValue = 5, DescriptionTargetValue = 5, LevelNumber = 1 };

    private static UiBench Open(out TaskCard card, out List<string> claims)
    {
        var bench = UiBench.WithContent("/Screen: { Canvas:, /Card: { prefab: TaskCard } }");
        TestWorld.BeginSave();
        card = bench.Get<TaskCard>("Screen/Card");
        var taken = claims = [];
        card.GetMissionReward += () => taken.Add("claimed");
        return bench;
    }

    private static LoomButton Reward(TaskCard card) => card.SceneObject.Find("Reward")!.GetComponent<LoomButton>()!;

    [Fact]
    public void TheCardTurnsOverAndPaysOnce()
    {
        using var bench = Open(out var card, out var claims);
        card.Initialize(Task);
        card.ShowCard();
        card.UpdateValue(3);
        bench.Run(1);
        Assert.Equal("3 / 5", card.SceneObject.Find("Task/Bar/Counted/Value")!.GetComponent<Text>()!.Value);

        GameSaveData.Current.TutorialXP = 40;
        card.MakePerformed(0.4f);
        bench.Run(0.3f);
        Assert.False(Reward(card).SceneObject.IsActive);
        bench.Run(1);
        Assert.Equal("+40", card.SceneObject.Find("Reward/Face/Amount")!.GetComponent<Text>()!.Value);
        bench.World.Ui.Click(Reward(card));
        bench.Run(0.1f);
        Assert.Equal((1, false), (claims.Count, card.IsPerformed));
    }

    [Fact]
    public void TheOtherSideShowsTheChestThatWasPromised()
    {
        using var bench = Open(out var card, out _);
        var paid = Task with { PrizeIcon = bench.World.Content.Find<Sprite>("CoinChest"), PrizeAmount = 50 };
        Assert.Equal((true, "50"), Turn(paid with { IsPrizeClaimed = true }));
        // That fell when the land rose.
        Assert.Equal((false, ""), Turn(paid));
        Assert.Equal((false, ""), Turn(Task));

        (bool, string) Turn(TaskCardData task)
        {
            card.Initialize(task);
            card.MakePerformed(0);
            bench.Run(0.1f);
            return (card.SceneObject.Find("Reward/Face/Gift")!.IsActive, card.SceneObject.Find("Reward/Face/Gift/Amount")!.GetComponent<Text>()!.Value);
        }
    }

    [Fact]
    public void AKeyTakesTheRewardToo()
    {
        using var bench = Open(out var card, out var claims);
        card.Initialize(Task);
        card.ShowCard();
        bench.Run(1);
        Press();
        Assert.Empty(claims);
        card.MakePerformed(0.4f);
        bench.Run(1.5f);
        Press();
        Assert.Single(claims);

        void Press()
        {
            bench.World.Input.Hold(Key.Space);
            bench.Run(0.1f);
            bench.World.Input.Release(Key.Space);
            bench.Run(0.1f);
        }
    }

    /// <summary>Somebody speaks first, and the task card is hidden meanwhile.</summary>
    [Theory]
    [InlineData(false, 0.5f, true)]
    [InlineData(true, 0.5f, false)]
    [InlineData(false, 15, false)]
    public void AKeyThatIsPressedJustBeforeTheRewardComesTakesIt(bool isTooEarly, float wait, bool isTaken)
    {
        using var bench = Open(out var card, out var claims);
        FocusFrame.Ensure();
        card.Initialize(Task);
        card.ShowCard();
        bench.Run(1);
        if (!isTooEarly)
            card.HideCard();
        bench.World.Input.Hold(Key.Space);
        bench.Run(0.1f);
        bench.World.Input.Release(Key.Space);
        bench.Run(wait);
        Assert.Empty(claims);
        card.MakePerformed(0.4f);
        bench.Run(1);
        Assert.Equal(isTaken, claims.Count == 1);
    }

    /// <summary>The bar is full, but somebody speaks before the reward comes, and the card makes way for him.</summary>
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    [InlineData(true, true, true)]
    [InlineData(false, false, false)]
    public void AClickOnTheCardIsNotLostWhileSomebodySpeaks(bool isBefore, bool isMeanwhile, bool isTaken)
    {
        using var bench = Open(out var card, out var claims);
        var (button, input) = (card.SceneObject.Find("Task")!.GetComponent<LoomButton>()!, bench.World.Input);
        card.Initialize(Task);
        card.ShowCard();
        bench.Run(1);
        bench.World.Ui.Click(button);                       // only asks for the way
        var place = UiFocus.PlaceOf(button).Center;
        card.AwaitReward();
        if (isBefore)
            bench.World.Ui.Click(button);
        card.HideCard();
        bench.Run(0.5f);
        var spot = isMeanwhile ? place : place + new Vector2(2 * UiFocus.PlaceOf(card).Width + 600, 0);
        input.PressPointer(PointerChange.Mouse, spot);
        input.ReleasePointer(PointerChange.Mouse, spot);
        bench.Run(0.5f);
        Assert.Empty(claims);
        card.MakePerformed(0.4f);
        bench.Run(2);
        Assert.Equal(isTaken ? 1 : 0, claims.Count);
    }

    [Fact]
    public void ANewMissionIsNotPaidForTheLastOne()
    {
        using var bench = Open(out var card, out var claims);
        card.Initialize(Task with { IsAutoGetReward = true });
        card.MakePerformed(0.4f);
        bench.Run(0.5f);
        card.Initialize(Task with { IsAutoGetReward = true });
        bench.Run(1);
        Assert.Empty(claims);
        card.MakePerformed(0.4f);
        bench.Run(0.7f);
        Assert.Single(claims);
    }

    [Fact]
    public void ARewardThatComesByItselfCallsNobodyToTheCard()
    {
        using var bench = Open(out var card, out _);
        Assert.NotEqual(Turn(Task), Turn(Task with { IsAutoGetReward = true }));

        string Turn(TaskCardData task)
        {
            card.Initialize(task);
            card.MakePerformed(0);
            bench.Run(0.1f);
            return card.SceneObject.Find("Reward/Face/Done")!.GetComponent<LocalizedTextModule>()!.Key;
        }
    }

    [Fact]
    public void ANextMissionThatIsDoneAlreadyKeepsItsReward()
    {
        using var bench = Open(out var card, out var claims);
        card.Initialize(Task);
        card.GetMissionReward += () =>
        {
            if (claims.Count != 1)
                return;
            card.Initialize(Task with { IsDoneAlready = true });
            card.MakePerformed(0.4f);
        };
        card.ShowCard();
        card.MakePerformed(0.4f);
        bench.Run(1);
        var first = Words();
        bench.World.Ui.Click(Reward(card));
        bench.Run(1);
        Assert.True(card.IsPerformed);
        // Nobody shall think that his click was lost.
        Assert.NotEqual(first, Words());
        bench.World.Ui.Click(Reward(card));
        Assert.Equal(2, claims.Count);

        string Words() => card.SceneObject.Find("Reward/Face/Done")!.GetComponent<LocalizedTextModule>()!.Key;
    }

    [Fact]
    public void TheFirstStepsEndWithoutAnAdvert()
    {
        using var bench = Open(out var card, out var claims);
        card.Initialize(Task with { LevelNumber = GameSettings.Instance.ShowRateAppAfterLevel });
        card.ShowCard();
        card.MakePerformed(0);
        bench.Run(1);
        Assert.False(RateAppScreen.HasImpressions);
        bench.World.Ui.Click(Reward(card));
        Assert.Equal((1, true), (claims.Count, RateAppScreen.HasImpressions));
    }
}
