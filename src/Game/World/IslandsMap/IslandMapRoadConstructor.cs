namespace Tidemark.Game;

/// <summary>The dotted way from one island of the chart to the next.</summary>
public sealed class IslandMapRoadConstructor : Component
{
    [Authored] private List<Image> _roadPoints = [];            // from the lower island to the upper one
    [Authored] private float _pointFadeDuration = 0.1f;         // seconds for each dot

    public int PointCount => _roadPoints.Count;
    public float PointFadeDuration => _pointFadeDuration;

    /// <param name="force">Whether all dots change at once, and not one by one.</param>
    public void Show(bool force) => Fade(1, force);

    /// <inheritdoc cref="Show"/>
    public void Hide(bool force) => Fade(0, force);

    public void ToggleAllPoints(bool isOn) => _roadPoints.ForEach(point => point.Color = point.Color.WithAlpha(isOn ? 1 : 0));

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void Fade(float alpha, bool force)
    {
        World.Tweens.Kill(this);
        if (force)
        {
            ToggleAllPoints(alpha > 0);
            return;
        }
        var sequence = World.Tweens.Sequence();
        foreach (var point in alpha > 0 ? _roadPoints : Enumerable.Reverse(_roadPoints))
            sequence.Append(point.FadeTo(alpha, _pointFadeDuration));
        sequence.SetId(this);
    }
}
