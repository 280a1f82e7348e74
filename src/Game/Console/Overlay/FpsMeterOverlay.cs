using System.Diagnostics;
using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows how many pictures a second the game draws, now and on average.</summary>
public sealed class FpsMeterOverlay : Component, IConsoleOverlayWidget, IPointerDown, IPointerUp
{
    private const string PositionKey = "FpsMeter.Position";
    private const string OverlayVisibleKey = "FpsMeter.OverlayVisible";
    private const float HighlightAlpha = 0.7f;
    private const float PressedHighlight = 10000;       // seconds
    private const float ReleasedHighlight = 3;
    private const float MeanDelay = 2;                  // seconds until the mean is meaningful
    private const float MeanStep = 0.25f;

    [Authored] private Sprite? _toolbarIcon;
    [Authored] private UiMovableObject _movableObject = null!;
    [Authored] private Plate _background = null!;
    [Authored] private Text _peakFpsView = null!;
    [Authored] private Text _meanFpsView = null!;
    [Authored] private float _measurementInterval = 0.5f;   // seconds

    private ToolbarToggleButton? _toolbarToggle;
    private bool _initialized;
    private bool _visible = true;
    private Vector2 _position = new(150, 100);
    private Vector2 _anchor;
    private float _backgroundNormalAlpha;
    private float _backgroundFadeTime;
    private long _lastCount;
    private float _time;
    private long _lastTs;
    private float _peakFps;
    private float _meanFps;
    private float _shownPeak = -1;
    private float _shownMean = -1;
    private bool _isMeanFpsAvailable;

    public Box RectTransform => GetComponent<Box>()!;
    public bool Visible { get => _visible; set => SetVisible(value, keep: false); }
    public Vector2 Position { get => _movableObject.Position; set => SetPosition(value, keep: false); }

    /// <param name="keep">Whether the next run starts with the same setting.</param>
    public void SetVisible(bool value, bool keep)
    {
        _visible = value;
        if (keep)
            ConsoleStateData.SetBool(OverlayVisibleKey, value);
        if (!_initialized)
            return;
        SceneObject.SetActive(value);
        _toolbarToggle?.Value = value;
    }

    /// <inheritdoc cref="SetVisible"/>
    public void SetPosition(Vector2 position, Vector2 anchor, bool keep)
    {
        (_position, _anchor) = (position, anchor);
        if (!_initialized)
            return;
        _movableObject.SetPosition(position, anchor);
        if (keep)
            ConsoleStateData.SetVector2(PositionKey, _movableObject.Position);
    }

    /// <param name="position">The place, counted from the middle of the window.</param>
    /// <inheritdoc cref="SetVisible"/>
    public void SetPosition(Vector2 position, bool keep) => SetPosition(position, new Vector2(0.5f), keep);

    public FpsMeterOverlay SetOverlayVisibleByDefault(bool value)
    {
        SetVisible(value, keep: false);
        return this;
    }

    public FpsMeterOverlay SetDefaultPosition(Vector2 position, Vector2 anchor)
    {
        SetPosition(position, anchor, keep: false);
        return this;
    }

    public FpsMeterOverlay SetDefaultPosition(Vector2 position) => SetDefaultPosition(position, new Vector2(0.5f));

    /// <summary>Makes the meter easier to see for a moment.</summary>
    /// <param name="duration">Seconds.</param>
    public void HighlightBackground(float duration) => _backgroundFadeTime = duration;

    public void OnPointerDown(PointerEvent pointer) => HighlightBackground(PressedHighlight);
    public void OnPointerUp(PointerEvent pointer) => HighlightBackground(ReleasedHighlight);

    internal void Init(IDevConsoleDesigner designer)
    {
        _backgroundNormalAlpha = _background.Color.A;
        _toolbarToggle = ConsoleUtils.CreateToolbarToggleButton("FPS", _toolbarIcon);
        _toolbarToggle.ValueChanged += toggle => SetVisible(toggle.Value, keep: true);
        designer.Dashboard?.AddToolbarWidget(_toolbarToggle);
        _movableObject.ResetTransformAnchors();
        _movableObject.EndDrag += static moved => ConsoleStateData.SetVector2(PositionKey, moved.Position);
        _initialized = true;
        SetVisible(ConsoleStateData.GetBool(OverlayVisibleKey, _visible), keep: false);
        if (ConsoleStateData.GetVector2(PositionKey) is { } stored)
            SetPosition(stored, keep: false);
        else
            SetPosition(_position, _anchor, keep: false);
    }

    protected override void OnEnabled()
    {
        (_time, _peakFps, _meanFps, _isMeanFpsAvailable) = (0, 0, 0, false);
        (_lastCount, _lastTs) = (World.Platform.Window.PictureCount, Stopwatch.GetTimestamp());
        ShowRates();
        StartRoutine(BeginMean());
    }

    protected override void OnLateUpdate()
    {
        if (_backgroundFadeTime > 0)
        {
            _backgroundFadeTime -= World.Clock.UnscaledDeltaTime;
            _background.Color = _background.Color.WithAlpha(float.Lerp(_backgroundNormalAlpha, HighlightAlpha, Math.Clamp(_backgroundFadeTime, 0, 1)));
        }
        _time += World.Clock.UnscaledDeltaTime;
        if (_time < _measurementInterval)
            return;
        var elapsed = (float)Stopwatch.GetElapsedTime(_lastTs).TotalSeconds;
        var count = World.Platform.Window.PictureCount;
        _peakFps = (count - _lastCount) / (elapsed > 0 ? elapsed : 1);
        _meanFps += (_peakFps - _meanFps) * MeanStep;
        ShowRates();
        (_lastCount, _lastTs, _time) = (count, Stopwatch.GetTimestamp(), 0);
    }

    private IEnumerator<Wait> BeginMean()
    {
        yield return Wait.UnscaledSeconds(MeanDelay);
        (_meanFps, _isMeanFpsAvailable) = (_peakFps, true);
    }

    // Texts are written only when a number has changed, so that a steady game needs no new memory.
    private void ShowRates()
    {
        Show(_peakFpsView, _peakFps, ref _shownPeak);
        Show(_meanFpsView, _isMeanFpsAvailable ? _meanFps : float.NaN, ref _shownMean);

        static void Show(Text label, float rate, ref float shown)
        {
            rate = MathF.Round(rate, 1);
            if (rate.Equals(shown))
                return;
            shown = rate;
            label.Value = float.IsNaN(rate) ? "-" : rate.ToString("F1", CultureInfo.CurrentCulture);
        }
    }
}
