/*
 * Plays the user interface by keys without a real window, and checks where the focus goes, when
 * its frame shows and which presses count. A test first builds a world, through OpenWindow,
 * UiBench or PlayedLevel, because the screens, the save and the focus are reached through it or
 * through static members. Then it opens a page, lets world time pass and strikes keys with Strike,
 * which takes time itself. Tests about timing often strike a key before the page opens, so that
 * the player already counts as one who uses keys. FindLost walks over a whole page and serves the
 * check of the samples.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class FocusTests
{
    /// <summary>
    /// Up, down, right and left, as Y grows upwards here. FindLost tries all four from a widget, so
    /// a widget counts as lost only if none of them leads to it.
    /// </summary>
    private static readonly Vector2[] Ways = [Vector2.UnitY, -Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX];

    /// <summary>
    /// One wide and one tall window. Pages may arrange themselves differently in the two, so a way
    /// that exists in one proves nothing for the other.
    /// </summary>
    public static TheoryData<float, float> Windows => new() { { 1280, 720 }, { 540, 960 } };

    /// <summary>Every screen that has a sample, also those that come later.</summary>
    [Theory, MemberData(nameof(Windows))]
    public void EveryScreenCanBeUsedWithoutAPointer(float width, float height)
    {
        // Faults are gathered and asserted once at the end, so a single run names the failing
        // samples together instead of stopping at the first.
        var faults = new List<string>();
        foreach (var sample in ScreenSamples.All)
        {
            // A sample gets a world of its own. The using disposes it at the end of the turn, also
            // when a continue skips the rest.
            using var world = OpenWindow(width, height);
            sample.Open();
            world.Run(sample.OpeningTime);
            if (UIScreenLayout.Screens.Count == 0)
                continue;
            // A logo asks nothing.
            if (UIScreenLayout.Screens[^1] is StartLogoScreen)
                continue;
            // These strikes only bring a focus to begin from. On which widget it lands does not
            // matter, since FindLost searches from there in all directions.
            Strike(world, Key.Down);
            Strike(world, Key.Up);
            if (world.Ui.Focus.Widget is not { } start)
                faults.Add($"{sample.GetType().Name}: there is nothing to press");
            else
                faults.AddRange(FindLost(world.Ui.Focus, start).Select(lost => $"{sample.GetType().Name}: no way leads to {lost.SceneObject.Path}"));
            // The screen and the answer whether it has a way back are read before Backspace,
            // because afterwards the screen and its widgets may be gone. FindLost has left the
            // focus wherever its search ended, so Backspace has to work from there.
            var screen = UIScreenLayout.Screens[^1];
            var canClose = world.Ui.Focus.Widgets.Any(widget => widget.TryGetComponent<BackTap>(out _));
            Strike(world, Key.Backspace);
            // A closed screen stays in Screens while it shrinks away. Without this wait Contains
            // would still find it and report a fault.
            world.Run(3);
            if (canClose && UIScreenLayout.Screens.Contains(screen))
                faults.Add($"{sample.GetType().Name}: there is no way back");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void TheStoreStaysAtThePartForWhichItWasOpened()
    {
        using var world = OpenWindow(720, 1280);
        StoreScreen.Show(new StoreScreen.Parameters(StoreScreen.SnappingResource.Coins));
        world.Run(2);
        Strike(world, Key.Space);
        // The test chooses no widget itself: the page has to decide where the first key puts the
        // focus. The path is compared, so any widget within Coins will do.
        Assert.Contains("/Coins/", world.Ui.Focus.Widget?.SceneObject.Path);
    }

    /// <summary>Rows that are scrolled out of sight lie below the button over the list.</summary>
    [Fact]
    public void KeysGoThroughAListRowByRowBeforeTheyLeaveIt()
    {
        // Starting at rows[3], Up has to give rows 2, 1 and 0 and then two times null, which
        // stands for a widget outside the rows. The fourth step therefore leaves the list, and the
        // fifth must not fall back into it.
        using var world = OpenWindow(540, 1170);
        new UpgradeSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        var screen = UIScreenLayout.FindScreen<UpgradeScreen>()!;
        var rows = screen.GetComponentsInChildren<UpgradeElement>();
        screen.ScrollToElement(rows[3].Type);
        world.Ui.Focus.Choose(rows[3].GetComponentInChildren<Button>()!);
        // Held down they are faster than the list.
        Assert.Equal([rows[2], rows[1], rows[0], null, null], Go(Key.Up, 5, 0.05f));
        Assert.True(world.Ui.Focus.Widget!.TryGetComponent<BackTap>(out _));
        // The list is moved back to rows[3] while the focus stays on the way back. Down must then
        // enter at the row in sight: one step still outside, then rows[3] and rows[4], not
        // rows[0].
        screen.ScrollToElement(rows[3].Type);
        Assert.Equal([null, rows[3], rows[4]], Go(Key.Down, 3, 0.4f));

        // Notes after each press the row that holds the focus, or null if the widget lies in no
        // row. A step lasts 0.05 s plus the pause, so five steps with a pause of 0.05 s take half
        // a second, while the list may still be scrolling.
        List<UpgradeElement?> Go(Key key, int steps, float pause)
        {
            var way = new List<UpgradeElement?>();
            for (var step = 0; step < steps; step++)
            {
                world.Input.Hold(key);
                world.Run(0.05f);
                world.Input.Release(key);
                world.Run(pause);
                way.Add(world.Ui.Focus.Widget!.GetComponentInParent<UpgradeElement>());
            }
            return way;
        }
    }

    [Fact]
    public void KeysLeadOutOfASliderToItsOwnButtonAndToTheMainOne()
    {
        using var world = OpenWindow(1280, 720);
        new ShopSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        // Kept as the place to which both ways out of the slider, by Tab and by Down, must come
        // back.
        var main = world.Ui.Focus.Widget;
        Strike(world, Key.Right);
        var slider = Assert.IsType<Slider>(world.Ui.Focus.Widget);
        foreach (var key in (Key[])[Key.Space, Key.Tab])
        {
            // Chosen anew on each turn, since the key before has moved the focus to the button.
            // Both keys must lead to the button in the slider's own line, which the common
            // ShopElement proves.
            world.Ui.Focus.Choose(slider);
            Strike(world, key);
            Assert.Equal(slider.GetComponentInParent<ShopElement>(), Assert.IsType<LoomButton>(world.Ui.Focus.Widget).GetComponentInParent<ShopElement>());
        }
        // The loop ended with Tab, so the focus is on the line's button. One Tab more has to reach
        // the main one.
        Strike(world, Key.Tab);
        Assert.Equal(main, world.Ui.Focus.Widget);

        world.Ui.Focus.Choose(slider);
        // Strikes Down once for each line; the count is taken once, before the first strike. With
        // three lines and the slider in the first, two strikes reach the third line and the last
        // one leaves the list for the main button.
        for (var lines = UIScreenLayout.FindScreen<ShopScreen>()!.GetComponentsInChildren<ShopElement>().Count; lines > 0; lines--)
            Strike(world, Key.Down);
        Assert.Equal(main, world.Ui.Focus.Widget);
    }

    [Fact]
    public void TabGoesFromButtonToButton()
    {
        using var world = OpenWindow(1280, 720);
        new ToolOfferSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        var first = world.Ui.Focus.Widget;
        Strike(world, Key.Tab);
        Assert.NotEqual(first, world.Ui.Focus.Widget);
        // Begins at 1 because one Tab has been struck already. With four widgets three more
        // follow, four in all, which must close the ring at the first one. A widget left out or
        // visited twice would end the round elsewhere.
        for (var i = 1; i < world.Ui.Focus.Widgets.Count(); i++)
            Strike(world, Key.Tab);
        Assert.Equal(first, world.Ui.Focus.Widget);
    }

    [Fact]
    public void NothingIsBesideAWidgetThatHasGone()
    {
        using var world = OpenWindow(1280, 720);
        // No page has been opened and nothing chosen, so there is no widget to search from. The
        // search has to answer null here and not throw.
        Assert.Null(world.Ui.Focus.FindBeside(Vector2.UnitX));
    }

    /// <summary>The tabs of the other kinds peep out behind the list.</summary>
    [Fact]
    public void KeysGoFromPieceToPieceOfTheFurniture()
    {
        using var world = OpenWindow(1280, 720);
        new HomeSample().Open();
        world.Run(1);
        var pieces = UIScreenLayout.FindScreen<HomeScreen>()!.GetComponentsInChildren<RoomObjectSelectButton>();
        Strike(world, Key.Down);
        // The focus is set on the first piece directly, so the test depends on Right alone and not
        // on where the page begins.
        world.Ui.Focus.Choose(pieces[0].GetComponentInChildren<Button>()!);
        Strike(world, Key.Right);
        // The focus lies on a button inside a piece, so the piece is found through its parents
        // before it is compared.
        Assert.Equal(pieces[1], world.Ui.Focus.Widget!.GetComponentInParent<RoomObjectSelectButton>());
    }

    /// <summary>In a tall window the flag and the worn pieces stand above the list.</summary>
    [Fact]
    public void LeftAndRightDoNotLeadUpOutOfAList()
    {
        using var world = OpenWindow(720, 1280);
        new HeroSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        // The first card found in the list, which is expected to have no neighbour on its left.
        // Left must then leave the focus alone, though other widgets stand higher up in this tall
        // window.
        var first = UIScreenLayout.FindScreen<HeroScreen>()!.GetComponentInChildren<ScrollView>()!.GetComponentInChildren<InventoryEquipmentItemCard>()!.GetComponent<Button>()!;
        world.Ui.Focus.Choose(first);
        Strike(world, Key.Left);
        Assert.Equal(first, world.Ui.Focus.Widget);
    }

    [Fact]
    public void LeftLeadsFromTheGoodsToTheButtonThatThrowsThemAway()
    {
        using var world = OpenWindow(1280, 720);
        new InventorySample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        // Begins at the first of the goods. From there Left has to leave the goods and arrive at
        // the object named Drop.
        world.Ui.Focus.Choose(UIScreenLayout.FindScreen<InventoryScreen>()!.GetComponentInChildren<InventoryElement>()!.GetComponentInChildren<Button>()!);
        Strike(world, Key.Left);
        Assert.Equal("Drop", world.Ui.Focus.Widget!.SceneObject.Name);
    }

    /// <summary>The goods stand next to the tabs, and reach further down.</summary>
    [Fact]
    public void KeysGoDownToWhatStandsBelow()
    {
        using var world = OpenWindow(1280, 720);
        new ItemShopSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        var screen = UIScreenLayout.FindScreen<ItemsShopScreen>()!;
        // The second tab is the start. Goods beside it reach lower than it does, so a search that
        // only asks what lies further down could pick one of them. Down has to find the Sell
        // button instead.
        world.Ui.Focus.Choose(screen.GetComponentsInChildren<ItemsShopTab>()[1].GetComponent<Button>()!);
        Strike(world, Key.Down);
        Assert.Equal(screen.SceneObject.Find("Panel/Content/Side/Sell"), world.Ui.Focus.Widget!.SceneObject);
    }

    /// <summary>Another widget is nearer each time, but in another row or column.</summary>
    [Theory]
    [InlineData("Hero", "Worn/Weapon", Key.Right, "Worn/Helmet")]
    [InlineData("Hero", "Worn/Helmet", Key.Left, "Worn/Weapon")]
    [InlineData("Container", "Tabs/Chest", Key.Down, "Content/Move")]
    [InlineData("Container", "Content/Move", Key.Up, "Tabs/Chest")]
    public void KeysStayInTheRowOrColumn(string sample, string start, Key key, string end)
    {
        using var world = OpenWindow(1280, 720);
        ScreenSamples.Find(sample).Open();
        world.Run(1);
        Strike(world, Key.Down);
        // Single throws if no widget or more than one has this path ending. A sample whose objects
        // were renamed therefore fails here, and not later as if the key had gone wrong.
        world.Ui.Focus.Choose(world.Ui.Focus.Widgets.Single(widget => widget.SceneObject.Path.EndsWith(start, StringComparison.Ordinal)));
        Strike(world, key);
        Assert.EndsWith(end, world.Ui.Focus.Widget!.SceneObject.Path, StringComparison.Ordinal);
    }

    /// <summary>The field with the hero's name is nearer. A larger window leads the same way.</summary>
    [Theory]
    [InlineData(1280, 720, "Armor")]
    [InlineData(1280, 720, "Cape")]
    [InlineData(1620, 2880, "Armor")]
    public void KeysGoPastEmptyPlacesToTheNextPiece(float width, float height, string next)
    {
        using var world = OpenWindow(width, height);
        new HeroSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        // Empties the cards other than the start and the goal, so that Right has to pass over
        // them. In the case "Cape" the armor is emptied too and must be skipped; in the case
        // "Armor" it keeps its piece and has to stop the focus.
        foreach (var card in UIScreenLayout.FindScreen<HeroScreen>()!.GetComponentsInChildren<EquipmentItemCardBase>())
        {
            if (card.SceneObject.Name != "Weapon" && card.SceneObject.Name != next)
                card.Initialize(null);
        }
        // The start is looked up among the widgets only after the emptying, so the choice is made
        // from what can still take the focus.
        world.Ui.Focus.Choose(world.Ui.Focus.Widgets.Single(static widget => widget.SceneObject.Name == "Weapon"));
        Strike(world, Key.Right);
        Assert.Equal(next, world.Ui.Focus.Widget!.SceneObject.Name);
    }

    /// <summary>Further down the cards are narrower, and begin further to the left.</summary>
    [Fact]
    public void LeftDoesNotScrollToAnotherRow()
    {
        using var world = OpenWindow(1280, 720);
        new StoreSample().Open();
        world.Run(2);
        Strike(world, Key.Down);
        // Several widgets may end in this path, so the first is taken. Nothing in its own row lies
        // to the left, and the focus must stay, although narrower cards below begin further left.
        var first = world.Ui.Focus.Widgets.First(static widget => widget.SceneObject.Path.EndsWith("PackCardYellow/Watch", StringComparison.Ordinal));
        world.Ui.Focus.Choose(first);
        Strike(world, Key.Left);
        Assert.Equal(first, world.Ui.Focus.Widget);
    }

    /// <summary>
    /// Covers the ways out of a field in which the player writes. An arrow or Tab keeps "Tom" and
    /// moves on with the same press, Enter keeps it and stays at the field, and Escape brings back
    /// "Chief" and stays too.
    /// </summary>
    [Theory]
    [InlineData(Key.Down, "Tom", "Weapon")]
    [InlineData(Key.PadDown, "Tom", "Weapon")]
    [InlineData(Key.Tab, "Tom", "HeroItemCard")]
    [InlineData(Key.Enter, "Tom", "Name")]
    [InlineData(Key.Escape, "Chief", "Name")]
    public void KeysLeadOutOfANameThatIsWritten(Key key, string name, string end)
    {
        using var world = OpenWindow(1280, 720);
        new HeroSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        var field = (InputField)world.Ui.Focus.Widgets.Single(static widget => widget is InputField);
        world.Ui.Focus.Choose(field);
        Strike(world, Key.Enter);
        // Signs are two edges of which one shows at a time here. While the name is written the
        // field has its own edge and the focus frame is hidden; after the key it must be the other
        // way round.
        Assert.Equal((true, false), Signs());
        // Emptied so that the typed letters make up the whole value. It also means that Escape
        // must restore the name from before the writing, not merely drop the last letters.
        field.Value = "";
        world.Input.Type("Tom");
        Strike(world, key);
        Assert.Equal((false, true), Signs());
        Assert.Equal((name, end), (field.Value, world.Ui.Focus.Widget!.SceneObject.Name));

        (bool IsWritten, bool IsFramed) Signs() => (field.SceneObject.Find("Edge")!.IsActive, world.Find<FocusFrame>()!.SceneObject.Find("Frame")!.IsActive);
    }

    /// <summary>Pages rise or pop into the picture, and at first often only the way back is there.</summary>
    [Fact]
    public void NoScreenOpensOnItsWayBackWhenThereIsMoreToDo()
    {
        var faults = new List<string>();
        foreach (var sample in ScreenSamples.All)
        {
            using var world = OpenWindow(1280, 720);
            // Keys are brought into use before the page opens. The page then has to choose its
            // focus by itself, and that choice is what the test looks at, so no key is struck
            // afterwards.
            FocusFrame.Ensure();
            Strike(world, Key.Left);
            sample.Open();
            // Waits beyond the opening, so that late widgets had their chance. A fault then needs
            // three things: the focus is on a way back, that widget is not also a KeyTap, and some
            // widget is there that is no way back. A page with nothing but its way back passes.
            world.Run(sample.OpeningTime + 1);
            // Some begin there on purpose.
            if (UIScreenLayout.Screens.Count > 0 && world.Ui.Focus.Widget is { } start && start.TryGetComponent<BackTap>(out _) && !start.TryGetComponent<KeyTap>(out _)
                && world.Ui.Focus.Widgets.Any(widget => !widget.TryGetComponent<BackTap>(out _)))
                faults.Add($"{sample.GetType().Name}: {start.SceneObject.Path}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>The question whether a fallen hero shall get up stays for five seconds only.</summary>
    [Theory]
    [InlineData(0.1f, false)]       // still meant for the fight
    [InlineData(0.4f, true)]
    public void AnAnswerToAPageThatIsStillOpeningIsNotLost(float time, bool isHeard)
    {
        using var world = OpenWindow(1280, 720);
        // Without tickets a press that is heard opens the clip, so TheatreScreen on top is the
        // sign that it counted.
        GameSaveData.Current.SetTickets(0, "test");
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        RevivePlayerScreen.Show(new RevivePlayerScreen.Parameters(5));
        world.Run(time);
        // In both cases the page offers no widget yet when Space comes. The press at 0.1 s has to
        // be dropped, the one at 0.4 s has to be kept and carried out once the page is ready.
        Assert.Null(world.Ui.Focus.Widget);
        Strike(world, Key.Space);
        // Gives a kept press the time to take effect before the top screen is read.
        world.Run(1);
        Assert.Equal(isHeard, UIScreenLayout.Screens[^1] is TheatreScreen);
    }

    [Fact]
    public void AKeyPaysNoPriceThatHasNotAppearedYet()
    {
        using var world = OpenWindow(1280, 720);
        // With a ticket at hand the answer costs something. A press that comes before the focus
        // may then not be kept, unlike the one at 0.4 s in
        // AnAnswerToAPageThatIsStillOpeningIsNotLost, where there are no tickets.
        GameSaveData.Current.SetTickets(1, "test");
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        RevivePlayerScreen.Show(new RevivePlayerScreen.Parameters(5));
        world.Run(0.45f);
        Assert.Null(world.Ui.Focus.Widget);
        Strike(world, Key.Space);
        world.Run(1);
        Assert.Equal(1, GameSaveData.Current.GetTickets());
        // The same key, struck when the page has stood for more than a second, does pay. This
        // shows that the first press was ignored for its time and not for the key.
        Strike(world, Key.Space);
        Assert.Equal(0, GameSaveData.Current.GetTickets());
    }

    /// <summary>A player who claims one reward after another must not sell all his goods with the last press.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 1)]
    public void APlayerWhoPressesAgainAndAgainPaysNoPriceThatComesUpMeanwhile(int earlier, int left)
    {
        using var world = OpenWindow(1280, 720);
        GameSaveData.Current.SetTickets(1, "test");
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        // Strikes before the page opens, each 0.2 s long. Three of them mark a player who is
        // pressing on and on; with none the presses below are meant for the page.
        for (; earlier > 0; earlier--)
            Strike(world, Key.Space);
        RevivePlayerScreen.Show(new RevivePlayerScreen.Parameters(5));
        // Strikes Space at 0.35 s and, after 0.2 s for the strike and another pause, at 0.9 s.
        // Without earlier presses the ticket is gone after both; after three earlier ones neither
        // may spend it.
        for (var i = 0; i < 2; i++)
        {
            world.Run(0.35f);
            Strike(world, Key.Space);
        }
        Assert.Equal(left, GameSaveData.Current.GetTickets());
    }

    /// <summary>The player has pressed the button over a door that opened just then.</summary>
    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(1.2f, false)]
    public void AKeyDoesNotCloseAPageThatNobodyHasSeenYet(float time, bool isOpen)
    {
        using var world = OpenWindow(1280, 720);
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        new Edition.DesktopCore().OpenPrivacyPolicy();
        world.Run(time);
        // At 0.5 s the press is too early and the notice has to stay; at 1.2 s it closes the
        // notice. The second that follows lets the closing finish before IsOpen is asked.
        Strike(world, Key.Space);
        world.Run(1);
        Assert.Equal(isOpen, UIScreenLayout.IsOpen<Edition.NoticeScreen>());
    }

    /// <summary>A chest opens under the hero's feet while he still turns. The next Space must not start a clip. A player who has stopped there means the page.</summary>
    [Theory]
    [InlineData(0.4f, 0, "Take")]
    [InlineData(0.1f, 0.4f, "Video")]
    [InlineData(1, 0, "Video")]
    public void WhoRunsIntoAPageDoesNotTurnToAnotherButton(float time, float rest, string expected)
    {
        using var world = OpenWindow(1280, 720);
        FocusFrame.Ensure();
        // Right is held before the page exists and stays down while it opens, as if the hero were
        // running. Up stands for his turning. It may move the focus only if Right was released 0.4
        // s before or was held for a whole second on the page; right after a release at 0.4 s the
        // focus must stay on Take.
        world.Input.Hold(Key.Right);
        world.Run(0.5f);
        new ChestOfferSample().Open();
        world.Run(time);
        world.Input.Release(Key.Right);
        // When rest is 0 the Run below adds no time. This tick then lets the release of Right be
        // seen before Up goes down.
        world.Tick();
        world.Run(rest);
        Strike(world, Key.Up);
        world.Run(1);
        Assert.Equal(expected, world.Ui.Focus.Widget!.SceneObject.Name);
    }

    /// <summary>After a purchase the price under the frame is gone. On the neighbour the next Space would undo the purchase.</summary>
    [Fact]
    public void TheFrameStaysAtWhatHeHasBought()
    {
        using var world = OpenWindow(1280, 720);
        GameSaveData.Current.SetTickets(1, "test");
        FocusFrame.Ensure();
        VavazovoScreen.ShowFor("Level");
        world.Run(1);
        Strike(world, Key.Up);
        var choices = UIScreenLayout.FindScreen<VavazovoScreen>()!.GetComponentsInChildren<VavazovoButton>();
        // The first choice that is still locked. The test needs one to exist and another to follow
        // it, since the next line reaches for wanted + 1.
        var wanted = choices.FindIndex(static choice => choice.Data.IsLocked);
        // The neighbour is chosen first and the price second, so the neighbour is the widget that
        // had the focus before. When the ticket button vanishes with the purchase, going back
        // there would be the tempting mistake.
        world.Ui.Focus.Choose(choices[wanted + 1].GetComponentInChildren<LoomButton>()!);
        world.Ui.Focus.Choose(choices[wanted].GetComponentInChildren<TicketRewardedVideoButtonModule>()!.TicketButton);
        Strike(world, Key.Space);
        world.Run(1);
        Assert.False(choices[wanted].Data.IsLocked);
        // The button that was pressed is gone, so the choice around the focus is compared and not
        // the widget itself.
        Assert.Equal(choices[wanted], world.Ui.Focus.Widget!.GetComponentInParent<VavazovoButton>());
    }

    /// <summary>The player knows the page, and was quick.</summary>
    [Theory]
    [InlineData(0.15f, true)]
    [InlineData(0.5f, false)]
    public void AKeyTakesCoinsAlsoWhileTheirPageIsNew(float time, bool isOpen)
    {
        using var world = OpenWindow(1280, 720);
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        new BonusSample().Open();
        world.Run(time);
        // Taking coins costs nothing, so the wait is shorter than for the notice: Space at 0.5 s
        // already closes this page, while the notice in AKeyDoesNotCloseAPageThatNobodyHasSeenYet
        // stays open at that time. At 0.15 s it is too early here too.
        Strike(world, Key.Space);
        world.Run(1);
        Assert.Equal(isOpen, UIScreenLayout.IsOpen<BonusScreen>());
    }

    /// <summary>The key may still be meant for what the player did before the offer came.</summary>
    [Fact]
    public void AKeyTooEarlyNeitherStartsTheClipOfAnOfferNorRefusesIt()
    {
        using var world = OpenWindow(1280, 720);
        GameSaveData.Current.SetTickets(0, "test");
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        new ToolOfferSample().Open();
        world.Run(0.6f);
        Strike(world, Key.Enter);
        world.Run(0.5f);
        // Single proves both halves of the name: no clip lies over the offer, and the offer has
        // not been closed.
        Assert.IsType<OfferScreen>(Assert.Single(UIScreenLayout.Screens));
        // This press begins 1.3 s after the opening: 0.6 s, the first strike of 0.2 s and a pause
        // of 0.5 s. By then it has to start the clip.
        Strike(world, Key.Enter);
        world.Run(0.5f);
        Assert.IsType<TheatreScreen>(UIScreenLayout.Screens[^1]);
    }

    /// <summary>
    /// After 0.8 s of quiet the frame shows and one press takes the offer. With a press about every
    /// 0.3 s the frame must still be hidden before the third, at about 0.9 s, so the time since the
    /// opening alone does not decide; the presses in between hold it back.
    /// </summary>
    [Theory]
    [InlineData(0.8f, 1, true)]
    [InlineData(0.3f, 3, false)]        // he strikes again and again, and means a foe
    public void OnePressTakesAnOfferOnceHeHasSeenIt(float pause, int presses, bool isTaken)
    {
        using var world = OpenWindow(1280, 720);
        GameSaveData.Current.SetTickets(0, "test");
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        new ToolOfferSample().Open();
        for (; presses > 0; presses--)
        {
            world.Run(pause);
            Assert.Equal(isTaken, world.Find<FocusFrame>()!.SceneObject.Find("Frame")!.IsActive);
            // Pressed and released within two ticks instead of by Strike, whose 0.2 s would
            // lengthen the short pauses that the case is about.
            world.Input.Hold(Key.Enter);
            world.Tick();
            world.Input.Release(Key.Enter);
            world.Tick();
        }
        // The last Enter comes 0.4 s after the others. It must neither end a clip that has begun
        // nor take the offer for the player who was only striking at a foe.
        world.Run(0.4f);
        // Who presses once more does not mean to leave the clip.
        Strike(world, Key.Enter);
        world.Run(0.4f);
        Assert.Equal(isTaken, UIScreenLayout.Screens[^1] is TheatreScreen);
    }

    /// <summary>Space is also the key for rewards, and a ticket does not come back. A player with the mouse in his hand sees no frame.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATicketIsSpentOnlyByTheSecondPress(bool hasMouse)
    {
        using var world = OpenWindow(1280, 720);
        GameSaveData.Current.SetTickets(1, "test");
        FocusFrame.Ensure();
        if (!hasMouse)
            Strike(world, Key.Left);
        new ToolOfferSample().Open();
        // With keys in use the frame would come by itself after a longer look, so that case waits
        // one second only. With the mouse even two seconds must not bring it.
        world.Run(hasMouse ? 2 : 1);
        Assert.False(IsFramed());
        Strike(world, Key.Space);
        // The first Space only shows the frame and leaves the ticket; the second one pays. So the
        // player has seen what he pays for before the ticket goes.
        Assert.Equal((true, 1), (IsFramed(), GameSaveData.Current.GetTickets()));
        Strike(world, Key.Space);
        Assert.Equal(0, GameSaveData.Current.GetTickets());

        bool IsFramed() => world.Find<FocusFrame>()!.SceneObject.Find("Frame")!.IsActive;
    }

    /// <summary>By then the player has read the price, and has pressed nothing that was meant for something else.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]                  // nothing would tell him that this was too early
    public void WhoLooksAtAnOfferForAWhileSeesWhatATicketPaysFor(bool hasPressed)
    {
        using var world = OpenWindow(1280, 720);
        GameSaveData.Current.SetTickets(1, "test");
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        new ToolOfferSample().Open();
        // The early press falls at 0.3 s, when the offer does not listen yet. It must do nothing,
        // and it must not delay the frame beyond the times checked below.
        world.Run(0.3f);
        if (hasPressed)
            Strike(world, Key.Space);
        // The frame is still hidden after 1.3 s, or 1.5 s with the early press, and has to show
        // after 2.3 s or 2.5 s. From then on a single Space spends the ticket.
        world.Run(1);
        Assert.False(world.Find<FocusFrame>()!.SceneObject.Find("Frame")!.IsActive);
        world.Run(1);
        Assert.True(world.Find<FocusFrame>()!.SceneObject.Find("Frame")!.IsActive);
        Strike(world, Key.Space);
        Assert.Equal(0, GameSaveData.Current.GetTickets());
    }

    /// <summary>The key that began a clip does not end it, however late it comes. A player who has left a clip may begin it again at once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClipIsLeftOnlyByWhoReachesForTheWayOut(bool reaches)
    {
        using var world = OpenWindow(1280, 720);
        GameSaveData.Current.SetTickets(0, "test");
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        new ToolOfferSample().Open();
        world.Run(1);
        Strike(world, Key.Enter);
        // Even two seconds into the clip Enter alone must not end it. Time does not decide here,
        // only whether the player has gone to the way out.
        world.Run(2);
        // Up takes the focus to the way out, and only then does the following Enter leave the
        // clip.
        if (reaches)
            Strike(world, Key.Up);
        Strike(world, Key.Enter);
        world.Run(0.3f);
        Assert.Equal(reaches, UIScreenLayout.Screens[^1] is not TheatreScreen);
        // Does one of two things with the same result. Who has left the clip starts it again from
        // the offer without a wait; who has not left it stays in it.
        Strike(world, Key.Enter);
        world.Run(0.3f);
        Assert.IsType<TheatreScreen>(UIScreenLayout.Screens[^1]);
    }

    /// <summary>A player who goes round with Tab has seen the offer. Before that the key may have been meant for something else.</summary>
    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(0.4f, true)]
    public void WhoHasGoneToTheButtonOfAnOfferNeedNotWaitToPressIt(float time, bool isHeard)
    {
        using var world = OpenWindow(1280, 720);
        GameSaveData.Current.SetTickets(0, "test");
        FocusFrame.Ensure();
        Strike(world, Key.Left);
        new ToolOfferSample().Open();
        world.Run(time);
        Strike(world, Key.Tab);
        // The strikes add to the time. Enter comes at 0.3 s after one Tab in the first case and at
        // 0.8 s after two in the other, and only the latter may start the clip.
        if (isHeard)
            Strike(world, Key.Tab);
        Strike(world, Key.Enter);
        world.Run(0.3f);
        Assert.Equal(isHeard, UIScreenLayout.Screens[^1] is TheatreScreen);
        // Holds in both cases: the offer lies under the clip, or stands alone because the early
        // Enter neither took nor closed it.
        Assert.True(UIScreenLayout.IsOpen<OfferScreen>());
    }

    [Fact]
    public void TheFrameComesBackToWhereItWas()
    {
        // Built from content and not by OpenWindow, since the test needs a HUD and a GameManager
        // with its tutorial around the pages.
        using var game = UiBench.WithContent("""
            /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
            /Hud: { prefab: GameHud }
            /Game: { GameManager: { hudManager: ~/Hud, tutorialController: /Tutorial }, /Tutorial: { prefab: TutorialController } }
            """);
        TestWorld.BeginSave();
        var world = game.World;
        SettingsScreen.Show(new SettingsScreen.Input());
        game.Run(0.5f);
        Strike(world, Key.Up);
        Assert.Equal("Close", Name());
        // Moves off the place where the page began. Otherwise a frame that simply started anew on
        // return could not be told from one that came back.
        Strike(world, Key.Down);
        var place = Name();
        ExitGameScreen.Show(new ExitGameScreen.Input());
        game.Run(0.5f);
        Assert.IsType<ExitGameScreen>(UIScreenLayout.Screens[^1]);
        Assert.NotEqual(place, Name());
        Assert.True(Frame().IsActive);
        // Closes the upper page. Directly after the strike it still counts among the two screens,
        // but the frame must already be hidden; half a second later the frame has to be back at
        // the old place.
        Strike(world, Key.PadEast);
        // It is still shrinking away.
        Assert.Equal((2, false), (UIScreenLayout.Screens.Count, Frame().IsActive));
        game.Run(0.5f);
        Assert.Equal((place, 1), (Name(), UIScreenLayout.Screens.Count));
        Assert.True(Frame().IsActive);
        game.Run(1);
        // After a second of rest a standing frame must take no memory. An allocation in each tick,
        // for instance by a query over the widgets, would show here.
        Assert.Equal(0, Memory.TakenBy(() => game.Run(0.5f)));
        // Who takes the mouse needs no frame.
        world.Input.PressPointer(0, Vector2.One);
        world.Input.ReleasePointer(0, Vector2.One);
        game.Run(0.1f);
        Assert.False(Frame().IsActive);

        string Name() => world.Ui.Focus.Widget!.SceneObject.Name;
        SceneObject Frame() => world.Find<FocusFrame>()!.SceneObject.Find("Frame")!;
    }

    [Fact]
    public void TheFrameStaysInTheListWhoseButtonIsScrolledOut()
    {
        using var world = OpenWindow(1280, 720);
        new UpgradeSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        var list = UIScreenLayout.FindScreen<UpgradeScreen>()!.GetComponentInChildren<ScrollView>()!;
        var frame = world.Find<FocusFrame>()!.SceneObject.Find("Frame")!;
        var chosen = world.Ui.Focus.Widget!;
        // The upper edge of the list in window pixels, the unit of PlaceOf. Allowances below are
        // given in interface units and multiplied by the scale to match.
        var top = UiFocus.PlaceOf(list).Max.Y;
        world.Run(0.5f);
        // The height of the whole frame, measured after it has come to rest, as the measure for
        // the cut one.
        var height = Height();

        // Half of the button is left, then nothing.
        Scroll(top - UiFocus.PlaceOf(chosen).Center.Y);
        Assert.True(frame.IsActive);
        // With the button's middle on the list's edge the frame has to be cut there. Its top may
        // stand out by 20 units at most, and it must be lower than before, at most four fifths of
        // the full height.
        Assert.InRange(UiFocus.PlaceOf(frame.GetComponent<Box>()!).Max.Y, top, top + 20 * world.Ui.Scale);
        Assert.InRange(Height(), 1, height * 0.8f);
        // Another whole height pushes the rest of the button out, so there is nothing left to
        // frame. The focus itself must stay on the button, as is checked further down.
        Scroll(UiFocus.PlaceOf(chosen).Height);
        Assert.False(frame.IsActive);
        // Goes back much further than the list came, so the list has to settle at its beginning.
        // The frame must return at its full height, within 8 units.
        Scroll(-10000);
        Assert.True(frame.IsActive);
        Assert.Equal(height, Height(), 8 * world.Ui.Scale);
        Assert.Equal(chosen, world.Ui.Focus.Widget);

        // Held down, keys are faster than the list. The frame waits for it at the edge.
        world.Input.Hold(Key.Down);
        // Looks after every single tick, since a frame that blinks for one tick would be missed by
        // a check at the end.
        for (var tick = 0; tick < 90; tick++)
        {
            world.Tick();
            Assert.True(frame.IsActive, $"The frame is gone in tick {tick}.");
        }
        Assert.NotEqual(chosen, world.Ui.Focus.Widget);

        float Height() => UiFocus.PlaceOf(frame.GetComponent<Box>()!).Height;

        // Takes window pixels and turns them into interface units: 100 pixels at a scale of 0.5
        // move the content by 200. A positive value pushes it up. The half second lets list and
        // frame come to rest before they are measured.
        void Scroll(float pixels)
        {
            list.Content.Position += new Vector2(0, pixels / world.Ui.Scale);
            world.Run(0.5f);
        }
    }

    [Fact]
    public void TheFrameLeavesTheBadgesOfACardWhole()
    {
        using var world = OpenWindow(1280, 720);
        new HeroSample().Open();
        world.Run(1);
        Strike(world, Key.Down);
        var card = UIScreenLayout.FindScreen<HeroScreen>()!.GetComponentInChildren<InventoryEquipmentItemCard>()!;
        world.Ui.Focus.Choose(card.GetComponent<Button>()!);
        world.Run(1);
        var line = world.Find<FocusFrame>()!.GetComponentInChildren<BoxOutline>()!;
        var frame = UiFocus.PlaceOf(line);
        // The space inside the line of the frame. The width is taken from all four sides and
        // scaled to pixels: a width of 8 at scale 0.5 turns a frame from 0 to 100 into 4 to 96.
        var inner = new Rect(frame.Min + new Vector2(line.Width * world.Ui.Scale), frame.Max - new Vector2(line.Width * world.Ui.Scale));
        // Only plates directly below the card count as badges; plates nested deeper belong to
        // other parts of it and are left out.
        var badges = card.GetComponentsInChildren<Plate>().Where(plate => plate.Transform.Parent == card.Transform).Select(UiFocus.PlaceOf).ToList();
        // Needed because Assert.All passes on an empty list, so a card without badges would
        // otherwise prove nothing.
        Assert.NotEmpty(badges);
        Assert.All(badges, badge => Assert.True(inner.Contains(badge.Min) && inner.Contains(badge.Max), $"{badge} is under {frame}."));
    }

    [Fact]
    public void TheKeyThatTakesWhatWaitsIsNamedToWhoPlaysOnAKeyboard()
    {
        using var game = UiBench.WithContent("""
            /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
            /Hud: { Canvas:, /Take: { prefab: Button, Box: { anchor: Center, size: 300 110 }, KeyTap: } }
            """);
        var world = game.World;
        Strike(world, Key.Left);
        game.Run(0.3f);
        Assert.True(IsNamed());
        // An arrow on the pad moves the player from the keyboard to the pad, and the name of a
        // keyboard key has to go. The next Left on the keyboard brings it back.
        Strike(world, Key.PadLeft);
        game.Run(0.3f);
        Assert.False(IsNamed());
        Strike(world, Key.Left);
        game.Run(0.3f);
        // Uses the sign's group if there is one and adds it otherwise. Fading the group to 0.3
        // must take the name away, and 1 must bring it back, each within one tick.
        var fading = world.Find<KeyTap>()!.GetComponent<Group>() ?? world.Find<KeyTap>()!.SceneObject.AddComponent<Group>();
        fading.Alpha = 0.3f;
        game.World.Tick();
        Assert.False(IsNamed());
        fading.Alpha = 1;
        game.World.Tick();
        Assert.True(IsNamed());
        world.Find<KeyTap>()!.SceneObject.SetActive(false);
        game.Run(0.3f);
        Assert.False(IsNamed());

        bool IsNamed() => world.Find<KeyCap>()!.SceneObject.Find("Cap")!.IsActive;
    }

    [Theory]
    [InlineData("Bottom", true)]
    [InlineData("Top", false)]
    public void TheNameOfTheKeyHidesNoNumber(string edge, bool isAbove)
    {
        // In this string single braces belong to the content and only double ones are filled in,
        // here with the edge at which the count stands.
        using var game = UiBench.WithContent($$"""
            /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
            /Hud:
              Canvas:
              /Bag: { prefab: RoundButton, KeyTap:, HudPatch:, Box: { anchor: Center, size: 168 168 }, /Count: { Box: { anchor: {{edge}}, size: 100 40 }, Text: 3 / 20 } }
            """);
        Strike(game.World, Key.Left);
        game.Run(0.3f);
        // The cap has to keep away from the count: with the count at the bottom it stands above
        // the middle of the sign, with the count at the top it does not.
        Assert.Equal(isAbove, game.World.Find<KeyCap>()!.SceneObject.Find("Cap")!.GetComponent<Box>()!.Position.Y > 0);
    }

    [Theory]
    [InlineData(30, "Upper")]
    [InlineData(400, "Lower")]
    public void OfTwoSignsOverOneAnotherTheKeyIsNamedOnTheUpperOneAndPressesIt(float aside, string expected)
    {
        // Both signs are 300 wide and 110 high. Moved by 30 and 30, the lower one is covered over
        // 270 by 80, so the upper one is named. Moved aside by 400 it stands free with a gap of
        // 100, and then the lower one is named.
        using var game = UiBench.WithContent($$"""
            /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
            /Hud:
              Canvas:
              /Lower: { prefab: Button, KeyTap:, Box: { anchor: Center, size: 300 110, offset: {{aside}} 30 } }
              /Upper: { prefab: Button, KeyTap:, Box: { anchor: Center, size: 300 110 } }
            """);
        var (world, pressed) = (game.World, new List<string>());
        foreach (var button in world.FindAll<Button>())
            button.Clicked += () => pressed.Add(button.SceneObject.Name);
        Strike(world, Key.Left);
        game.Run(0.3f);
        Assert.Equal(expected, world.Find<KeyCap>()!.Named?.SceneObject.Name);
        Strike(world, Key.Space);
        // Comparing the whole list also proves that the other button was not pressed and that one
        // Space gave one click.
        Assert.Equal([expected], pressed);
    }

    [Fact]
    public void KeysPressWhatTheHandPointsAt()
    {
        using var game = UiBench.WithContent("""
            /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
            /Hud: { Canvas:, /Near: { prefab: Button, KeyTap:, Box: { anchor: Center, size: 300 110 } }, /Far: { prefab: Button, Box: { anchor: Bottom, size: 300 110 } } }
            """);
        var (world, clicks) = (game.World, 0);
        FocusFrame.Ensure();
        game.Run(0.1f);
        var far = (Button)world.Ui.Focus.Widgets.Single(widget => widget.SceneObject.Name == "Far");
        far.Clicked += () => clicks++;
        // With a goal set, Space has to click Far, though it is Near that carries the KeyTap. Only
        // clicks on Far are counted.
        world.Ui.Focus.Goal = far;
        Strike(world, Key.Space);
        Assert.Equal(1, clicks);
        Strike(world, Key.Tab);
        Assert.Equal(far, world.Ui.Focus.Widget);
        // Gives up the focus that Tab has put on Far. Without this the Space below would press Far
        // because of the focus, and the test could not show that clearing the goal has an effect.
        Strike(world, Key.Backspace);
        world.Ui.Focus.Goal = null;
        Strike(world, Key.Space);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void InPlayTabGoesAroundTheHeroFromButtonToButtonAndThenBackToHim()
    {
        using var game = UiBench.WithContent("""
            /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
            /Hud: { Canvas:, /Hero: { prefab: RoundButton, Box: { anchor: BottomRight } }, /Pause: { prefab: RoundButton, Box: { anchor: TopRight } }, /Store: { prefab: RoundButton, Box: { anchor: Right } } }
            """);
        var (world, way) = (game.World, new List<string>());
        FocusFrame.Ensure();
        game.Run(0.1f);
        for (var round = 0; round < 2; round++)
        {
            // The first Tab is struck before the condition is read. The clock stands still while
            // the focus is on a button, so the loop gathers names until a Tab gives control back
            // to the hero and the clock runs again. A round is four strikes: three names and the
            // return.
            for (Strike(world, Key.Tab); world.Clock.IsPaused; Strike(world, Key.Tab))
                way.Add(world.Ui.Focus.Widget!.SceneObject.Name);
        }
        Assert.Equal(["Store", "Pause", "Hero", "Store", "Pause", "Hero"], way);
    }

    [Theory]
    [InlineData(Key.Space, "Second")]
    [InlineData(Key.Backspace, "Close")]
    public void TheFirstKeyAfterTheMousePressesWhereTheFrameStoodOrLeaves(Key key, string expected)
    {
        using var game = UiBench.WithContent("""
            /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
            /List: { Canvas:, /First: { prefab: Button, Box: { anchor: Top, size: 300 110 }, KeyTap: }, /Second: { prefab: Button, Box: { anchor: Bottom, size: 300 110 }, KeyTap: }, /Close: { prefab: CloseButton, Box: { anchor: TopRight, size: 100 100 } } }
            """);
        var (world, pressed) = (game.World, "");
        game.Run(0.1f);
        // Names are appended to one string, so the final comparison also fails if a second button
        // was pressed or the right one twice.
        foreach (var widget in world.Ui.Focus.Widgets.ToList())
            ((Button)widget).Clicked += () => pressed += widget.SceneObject.Name;
        world.Clock.Pause(this);
        Strike(world, Key.Up);
        // The frame is left on Second, not on First, which has a KeyTap as well. Space can then
        // show that it goes by the frame's old place and not by the first sign found.
        world.Ui.Focus.Choose(world.Ui.Focus.Widgets.Single(widget => widget.SceneObject.Name == "Second"));
        // The mouse moves twice with time between, and afterwards keys must no longer count as in
        // use. The following key has to act at once, not merely bring back the frame.
        world.Input.MovePointer(PointerChange.Mouse, new Vector2(40));
        world.Run(0.1f);
        world.Input.MovePointer(PointerChange.Mouse, new Vector2(90));
        world.Run(0.1f);
        Assert.False(FocusFrame.AreKeysInUse);
        Strike(world, key);
        Assert.Equal(expected, pressed);
    }

    [Fact]
    public void TheHeroStandsWhileAScreenIsOpen()
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        // Left stays down from before the inventory opens until after it has closed. The hero has
        // to stop though the key is held, and walk on without a new press.
        level.World.Input.Hold(Key.Left);
        level.Run(0.2f);
        InventoryScreen.Show(new InventoryScreen.Parameters([]));
        // Lets him come to a stand first. The place taken next must then be exactly the same half
        // a second later.
        level.Run(0.5f);
        var place = level.Hero.Position;
        level.Run(0.5f);
        Assert.Equal(place, level.Hero.Position);
        Strike(level.World, Key.PadEast);
        level.Run(1);
        Assert.True(level.Hero.Position.X < place.X - 1);

        // In play a key leads to the buttons around him, and nobody attacks him meanwhile.
        level.World.Input.Release(Key.Left);
        Strike(level.World, Key.Tab);
        // Tab in play moves the focus to a button and stops the clock. PadEast, a press of the
        // mouse and walking on are tried in turn as ways back, each after a Tab of its own.
        Assert.True(level.World.Clock.IsPaused && level.World.Ui.Focus.Widget is Button);
        Strike(level.World, Key.PadEast);
        Assert.False(level.World.Clock.IsPaused);
        // So does the mouse.
        Strike(level.World, Key.Tab);
        level.World.Input.PressPointer(PointerChange.Mouse, level.World.Platform.Window.Size / 2);
        level.Run(0.1f);
        Assert.False(level.World.Clock.IsPaused);
        level.World.Input.ReleasePointer(PointerChange.Mouse, level.World.Platform.Window.Size / 2);
        // Who has changed his mind and walks on need not know a key for it.
        Strike(level.World, Key.Tab);
        place = level.Hero.Position;
        // No key to leave the buttons is struck here. Holding a direction has to be enough, so the
        // hero must get more than one unit to the right within two seconds.
        level.World.Input.Hold(Key.Right);
        level.Run(2);
        level.World.Input.Release(Key.Right);
        Assert.True(level.Hero.Position.X > place.X + 1);
        Strike(level.World, Key.PadStart);
        level.Run(0.5f);
        Assert.IsType<SettingsScreen>(UIScreenLayout.Screens[^1]);
    }

    /// <summary>In a cave the task card leads nowhere, though the frame was on it before.</summary>
    [Fact]
    public void InACaveTabBeginsWhereItHelps()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Upgrade_Pickaxe_2");
        level.Game.CurrentLevelName = "Cave_01_Roots";
        level.Game.RestartLevel(showTransition: false);
        // The restart takes time, so the test waits up to five seconds until the enemies are there
        // and the player has spawned. What follows needs both.
        Assert.True(level.World.RunUntil(() => CaveEnemySet.Instance is not null && Location.WasPlayerSpawned, 5));
        new Player(level).Begin();
        level.Run(1);
        // The hand has shown him his first weapon.
        TutorialController.Instance!.HideAllImmediate();
        level.Save.EquipItem(level.Save.GetInventory()[0]);
        // Nothing may count as new at first, because new goods draw Tab to the hero's button and
        // light the News sign, which the second half of the test checks.
        level.Save.ClearNewCollectedItems();
        var focus = level.World.Ui.Focus;
        Strike(level.World, Key.Tab);
        // Puts the frame on the task card and then leaves it, so that the card is the last place.
        // The next Tab must not return there, unlike the frame in TheFrameComesBackToWhereItWas.
        focus.Choose(focus.Widgets.Single(static widget => widget.GetComponentInParent<TaskCard>() is not null));
        Strike(level.World, Key.Backspace);
        Strike(level.World, Key.Tab);
        Assert.Null(focus.Widget!.GetComponentInParent<TaskCard>());

        // Leaves from a button other than the hero's. When Tab goes to the hero's button later,
        // the reason is then the new sword and not the last place.
        focus.Choose(focus.Widgets.First(static widget => widget.GetComponent<HeroButton>() is null));
        Strike(level.World, Key.Backspace);
        var key = level.World.Find<KeyCap>()!.SceneObject.Find("News")!;
        level.Run(1);
        Assert.False(key.IsActive);
        // The new sword has to light the News sign within a second. The next Tab goes to the
        // hero's button, and with the focus there the sign must be off again.
        level.Save.CollectItem(new EquipmentItem("iron_sword", ItemRarity.Common, 1), "test");
        level.Run(1);
        Assert.True(key.IsActive);
        Strike(level.World, Key.Tab);
        Assert.NotNull(focus.Widget!.GetComponent<HeroButton>());
        Assert.False(key.IsActive);
        // There he reads which key opens it. Escape leads back, and does not ask whether to leave.
        Assert.Same(focus.Widget, level.World.Find<KeyCap>()!.Named);
        Strike(level.World, Key.Escape);
        Assert.Equal((false, false), (FocusFrame.HasKeys, UIScreenLayout.IsOpen<ExitGameScreen>()));
    }

    /// <summary>
    /// Searches the page breadth first by key moves and returns the widgets that no chain of moves
    /// reaches from start. It really moves the focus and leaves it wherever the last try ended, so
    /// a caller must not rely on the focus afterwards.
    /// </summary>
    private static List<Component> FindLost(UiFocus focus, Component start)
    {
        // The queue begins as a copy of the set, so start is both known and waiting. Add refuses a
        // widget that is known already; each is therefore queued once, and the search ends also
        // where ways lead in circles.
        var reached = new HashSet<Component> { start };
        var open = new Queue<Component>(reached);
        while (open.TryDequeue(out var widget))
        {
            foreach (var way in Ways)
            {
                // Set again for each direction, since the move before has usually left the widget.
                // A slider may take Left and Right for its value, so up to 20 moves are made until
                // the focus changes.
                focus.Choose(widget);
                // A slider is left at its end.
                for (var step = 0; step < 20 && focus.Widget == widget; step++)
                    focus.Move(way);
                if (focus.Widget is { } next && reached.Add(next))
                    open.Enqueue(next);
            }
        }
        return [.. focus.Widgets.Where(widget => !reached.Contains(widget))];
    }

    /// <summary>
    /// Holds the key for 0.1 s and waits another 0.1 s after the release, so a strike costs 0.2 s
    /// of world time. Tests with tight times must add this: a strike after Run(0.3f) ends at 0.5 s.
    /// </summary>
    private static void Strike(World world, Key key)
    {
        world.Input.Hold(key);
        world.Run(0.1f);
        world.Input.Release(key);
        world.Run(0.1f);
    }

    /// <summary>
    /// Makes a world with a headless window of the given size and prepares the samples for it,
    /// which has to happen before one is opened. The caller owns the world and must dispose it.
    /// </summary>
    private static World OpenWindow(float width, float height)
    {
        var world = new World(GameContent.Shared, TestWorld.FirstDay, new Platform { Window = new HeadlessWindow { Size = new Vector2(width, height) } });
        ScreenSamples.Prepare("en");
        return world;
    }
}
