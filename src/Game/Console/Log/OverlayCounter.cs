using System.Globalization;
using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows a new count of messages for a moment. A dot stays until the log is cleared.</summary>
public sealed class OverlayCounter : Component, INeedsBox
{
    private const float StayDuration = 1;               // seconds
    private const float ShowDuration = 0.5f;
    private const float Sharpness = -10;

    [Authored] private SceneObject _indicator = null!;
    [Authored] private Box _content = null!;
    [Authored] private Text _counter = null!;

    private Vector2 _expandedPosition;
    private Routine? _show;

    private Vector2 CollapsedPosition => _expandedPosition with { X = -_content.Rect.Width };

    public void Init()
    {
        _expandedPosition = _content.Position;
        Clear();
    }

    public void Clear()
    {
        StopRoutine(_show);
        _counter.Value = "";
        _content.Position = CollapsedPosition;
        _indicator.SetActive(false);
        _content.SceneObject.SetActive(false);
    }

    public void Show(int count)
    {
        StopRoutine(_show);
        if (SceneObject.IsActiveInHierarchy)
            _show = StartRoutine(ShowFor(count));
    }

    private IEnumerator<Wait> ShowFor(int count)
    {
        _indicator.SetActive(count > 0);
        _content.SceneObject.SetActive(true);
        _counter.Value = count.ToString(CultureInfo.CurrentCulture);
        _content.Position = _expandedPosition;
        yield return Wait.UnscaledSeconds(StayDuration);
        for (var time = 0f; time < ShowDuration; time += World.Clock.UnscaledDeltaTime)
        {
            _content.Position = Vector2.Lerp(_expandedPosition, CollapsedPosition, 1 - MathF.Pow(2, Sharpness * time / ShowDuration));
            yield return Wait.Frame;
        }
        _content.SceneObject.SetActive(false);
    }
}
