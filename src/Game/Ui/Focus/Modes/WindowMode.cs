using System.Numerics;

namespace Tidemark.Game;

/// <summary>A small window over the level, which the player has opened with a key.</summary>
internal sealed class WindowMode(HoveringPopup window) : PageMode(window, isSudden: false)
{
    private readonly bool _beganInFight = Eye.IsOn(Attention.Fight);

    /// <summary>Arrows close the window if it has only one button, or if a foe has come: the player wants to move the hero.</summary>
    protected override FocusMode? Go(Vector2 way, bool isHeld) =>
        Focus.Widgets.Skip(1).Any() && (_beganInFight || !Eye.IsOn(Attention.Fight)) ? base.Go(way, isHeld) : Back();

    protected override FocusMode? Back()
    {
        window.Hide();
        return null;
    }
}
