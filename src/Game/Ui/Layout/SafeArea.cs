using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keeps a panel off the notches and round corners of the screen.</summary>
public sealed class SafeArea : Component, INeedsBox
{
    private const LayoutTrigger DefaultLayoutTrigger = LayoutTrigger.Created | LayoutTrigger.Enabled | LayoutTrigger.DimensionsChanged;
    private const Platforms RunningPlatform = Platforms.Desktop;

    [Authored] private LayoutTrigger _layoutTrigger = DefaultLayoutTrigger;
    [Authored] private Edges _expandArea;                        // units by which the panel may reach beyond the safe area
    [Authored] private Platforms _expandPlatforms = Platforms.iOS;

    private bool _layoutLocked;

    /// <summary>When the panel is fitted.</summary>
    [Flags]
    public enum LayoutTrigger
    {
        None = 0,
        Created = 1,
        Started = 2,
        Enabled = 4,
        DimensionsChanged = 8,
    }

    [Flags]
    public enum Platforms
    {
        iOS = 1,
        Android = 2,
        Desktop = 4,
    }

    public Box RectTransform => field ??= GetComponent<Box>()!;
    public Canvas? Canvas => field ??= GetComponentInParent<Canvas>(includeInactive: true);

    protected override void OnCreated() => FitOn(LayoutTrigger.Created);
    protected override void OnStarted() => FitOn(LayoutTrigger.Started);

    protected override void OnEnabled()
    {
        RectTransform.Resized += OnResized;
        World.Platform.Window.Resized += OnResized;
        FitOn(LayoutTrigger.Enabled);
    }

    protected override void OnDisabled()
    {
        RectTransform.Resized -= OnResized;
        World.Platform.Window.Resized -= OnResized;
    }

    private void OnResized() => FitOn(LayoutTrigger.DimensionsChanged);

    private void FitOn(LayoutTrigger moment)
    {
        // Fitting resizes the panel, which would ask for the next fit.
        if (_layoutLocked || !_layoutTrigger.HasFlag(moment))
            return;
        if (Canvas is not { } canvas)
        {
            Log.Error("Cannot find canvas in parent.");
            return;
        }
        _layoutLocked = true;
        Fit(canvas.Scale);
        _layoutLocked = false;
    }

    private void Fit(float pixelsPerUnit)
    {
        var (window, safe) = (World.Platform.Window.Size, World.Platform.Window.SafeArea);
        var back = _expandPlatforms.HasFlag(RunningPlatform) ? _expandArea : default;
        RectTransform.AnchorMin = Vector2.Zero;
        RectTransform.AnchorMax = Vector2.One;
        RectTransform.OffsetMin = new Vector2(Inset(safe.Min.X, back.Left), Inset(safe.Min.Y, back.Bottom));
        RectTransform.OffsetMax = -new Vector2(Inset(window.X - safe.Max.X, back.Right), Inset(window.Y - safe.Max.Y, back.Top));

        float Inset(float pixels, float givenBack) => MathF.Max(0, MathF.Floor(pixels) / pixelsPerUnit - givenBack);
    }
}
