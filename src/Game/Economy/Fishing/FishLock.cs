using System.Globalization;

namespace Tidemark.Game;

/// <summary>Swims along over a fish and tells which level its fisher needs, and what teaches it.</summary>
public sealed class FishLock : HoveringButton
{
    [Authored] private Text _text = null!;
    [Authored] private Image _teacher = null!;

    public static FishLock Create(int level, Transform anchor)
    {
        var shown = FishLockFactory.Instance.Create();
        shown.Initialize(level, anchor);
        return shown;
    }

    public void Initialize(int level, Transform anchor)
    {
        _text.Value = level.ToString(CultureInfo.InvariantCulture);
        _teacher.Sprite = FisherUpgrade.FindTeacher(World, level) is { } building ? GameSettings.Instance.GetProductIcon(building) : null;
        Hover(anchor);
    }
}
