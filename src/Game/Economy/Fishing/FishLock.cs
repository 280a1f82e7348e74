using System.Globalization;

namespace Tidemark.Game;

/// <summary>Swims along over a fish and tells which level its fisher needs.</summary>
public sealed class FishLock : HoveringButton
{
    [Authored] private Text _text = null!;

    public static FishLock Create(int level, Transform anchor)
    {
        var shown = FishLockFactory.Instance.Create();
        shown.Initialize(level, anchor);
        return shown;
    }

    public void Initialize(int level, Transform anchor)
    {
        _text.Value = level.ToString(CultureInfo.InvariantCulture);
        Hover(anchor);
    }
}
