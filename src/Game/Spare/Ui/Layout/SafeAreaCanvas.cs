using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keeps a panel inside the part of the window that no notch or round corner covers.</summary>
public sealed class SafeAreaCanvas : Component, INeedsBox
{
    [Authored] private Box? _safeZoneRectTransform;
    [Authored] private bool _callInStart;
    [Authored] private Edges _negateSafeZoneBy;                  // pixels by which the panel may reach into the covered part

    public void ApplySafeArea()
    {
        var (window, safe) = (World.Platform.Window.Size, World.Platform.Window.SafeArea);
        if (safe.Size != window)
        {
            var back = _negateSafeZoneBy;
            safe = new Rect(
                Vector2.Max(Vector2.Zero, safe.Min - new Vector2(back.Left, back.Bottom)),
                Vector2.Min(window, safe.Max + new Vector2(back.Right, back.Top)));
        }
        var zone = _safeZoneRectTransform ??= GetComponent<Box>()!;
        zone.AnchorMin = safe.Min / window;
        zone.AnchorMax = safe.Max / window;
    }

    protected override void OnCreated()
    {
        if (!_callInStart)
            ApplySafeArea();
    }

    protected override void OnStarted()
    {
        if (_callInStart)
            this.DelayedFrames(ApplySafeArea, 1);
    }
}
