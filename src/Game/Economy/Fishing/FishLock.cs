using System.Globalization;

namespace Tidemark.Game;

/// <summary>A sign over a fish that the player cannot catch yet. It shows the level of fishing that he needs.</summary>
public sealed class FishLock : HoveringButton
{
    [Authored] private Image _fish = null!;
    [Authored] private Text _text = null!;
    [Authored] private Image _teacher = null!;
    [Authored] private Text _teacherName = null!;

    protected override bool IsPressed => false;

    // Any lower, the sign would hide the fish itself.
    protected override float Lift => 1.1f;

    public static FishLock Create(int level, Transform anchor, ResourceType kind)
    {
        var shown = FishLockFactory.Instance.Create();
        shown.Initialize(level, anchor, kind);
        return shown;
    }

    public void Initialize(int level, Transform anchor, ResourceType kind)
    {
        _fish.Sprite = GameSettings.Instance.GetResourceIcon(kind);
        _text.Value = level.ToString(CultureInfo.InvariantCulture);
        var building = FisherUpgrade.FindTeacher(World, level);
        var name = building is null ? null : SiteName.FindKey(building);
        _teacher.Sprite = building is null ? null : GameSettings.Instance.GetProductIcon(building);
        _teacherName.SceneObject.SetActive(name is not null);
        if (name is not null)
            _teacherName.Value = LocalizationService.Instance.GetLocalizedString("first_thing_key", LocalizationService.Instance.GetLocalizedString(name));
        Hover(anchor);
    }
}
