using System.Numerics;

namespace Tidemark.Game;

/// <summary>A small window over the level, which the player has opened with a key.</summary>
internal sealed class WindowMode(HoveringPopup window) : PageMode(window, isSudden: false)
{
    /// <summary>Where there is nothing to choose, or a foe attacks, the hero walks on.</summary>
    protected override FocusMode? Go(Vector2 way, bool isHeld) => !window.IsGivingWay && Focus.Widgets.Skip(1).Any() ? base.Go(way, isHeld) : Back();

    protected override FocusMode? Back()
    {
        window.Hide();
        return null;
    }
}
