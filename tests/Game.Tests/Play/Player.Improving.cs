using System.Numerics;

namespace Tidemark.Game.Tests;

// The workshop: better tools, arms and bags.
internal sealed partial class Player
{
    private static readonly UpgradeType[] Strengths = [UpgradeType.PlayerAttackPower, UpgradeType.PlayerHealth, UpgradeType.PlayerBagCapacity, UpgradeType.Axe, UpgradeType.Pickaxe, UpgradeType.Sickle];

    /// <summary>Earns what the next level costs, and buys it.</summary>
    private void Improve(UpgradeType type)
    {
        Earn(GameSettings.Instance.GetUpgradeDescriptor(type).GetNextLevelPrice());
        EnterWorkshop();
        Buy(type);
        LeaveWorkshop();
    }

    /// <summary>Buys what makes him stronger for the coins that he has, the cheapest first.</summary>
    public void SpendCoins()
    {
        UpgradeType? FindBargain() => Strengths.Select(GameSettings.Instance.GetUpgradeDescriptor)
            .Where(upgrade => upgrade.CurrentLevel > 0 && !upgrade.IsLockedByMission() && upgrade.GetNextLevelPrice() <= Save.GetMoney())
            .MinBy(upgrade => upgrade.GetNextLevelPrice())?.UpgradeType;
        if (World.Find<UpgradeScreenTrigger>() is null || FindBargain() is null)
            return;
        EnterWorkshop();
        while (FindBargain() is { } type)
            Buy(type);
        LeaveWorkshop();
    }

    private void EnterWorkshop()
    {
        var mat = Nearest.Of(World.FindAll<UpgradeScreenTrigger>())!.Transform.Position;
        WalkTo(mat, 0.1f, Shows<UpgradeScreen>);
        if (!Stand(Shows<UpgradeScreen>, 3))
        {
            StepBackFrom(mat);
            WalkTo(mat, 0.1f, Shows<UpgradeScreen>);
        }
        Expect(Shows<UpgradeScreen>, 3, "The workshop does not open.");
        Pause(2 * ReadingTime);
    }

    private void Buy(UpgradeType type)
    {
        var row = UIScreenLayout.FindScreen<UpgradeScreen>()!.GetComponentsInChildren<UpgradeElement>().Find(row => row.Type == type)
            ?? throw new StuckException($"The workshop does not offer {type}. {this}");
        ScrollTo(row);
        var level = Save.GetLevel(type);
        Tap(ButtonOf(row.SceneObject.Find("Choice") is { IsActiveInHierarchy: true } choice ? choice.Find("Pay")! : row.SceneObject.Find("Pay")!));
        if (!Wait(() => Save.GetLevel(type) > level, 2))
            throw new StuckException($"The workshop does not sell {type}. {this}");
        Pause(ReadingTime);
    }

    private void LeaveWorkshop()
    {
        CloseScreens();
        // Off the mat, or the workshop opens again.
        WalkTo(Place - 1.5f * Vector3.UnitZ);
    }

    /// <summary>Turns the wheel until an entry of a list is in sight.</summary>
    private void ScrollTo(Component entry)
    {
        const int LongestList = 40;                         // notches
        var (view, box) = (entry.GetComponentInParent<ScrollView>()!.Viewport, entry.GetComponent<Box>()!);
        for (var notch = 0; notch < LongestList; notch++)
        {
            var place = view.Transform.InverseTransformPoint(box.Transform.TransformPoint(new Vector3(box.Rect.Center, 0))).Y;
            if (place + box.Rect.Height / 2 <= view.Rect.Max.Y + 1 && place - box.Rect.Height / 2 >= view.Rect.Min.Y - 1)
                return;
            // The list lies in the middle of the screen.
            World.Input.Scroll(new Vector2(0, place < view.Rect.Center.Y ? -1 : 1), World.Platform.Window.Size / 2);
            Pause(0.3f);
        }
    }
}
