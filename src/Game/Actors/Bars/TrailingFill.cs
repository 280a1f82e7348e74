namespace Tidemark.Game;

/// <summary>The fill of a bar, with a trail that shows how much the last blow took.</summary>
public sealed class TrailingFill : Component
{
    private const float Time = 0.5f;            // seconds

    [Authored(IsMain = true)] private BarFill _fill = null!;
    [Authored] private BarFill? _trail;

    private float _from;
    private float _share = 1;

    public float Value
    {
        get => _fill.Amount;
        set
        {
            if (_fill.Amount == value)
                return;
            _fill.Amount = value;
            (_from, _share) = (_trail?.Amount ?? 0, 0);
        }
    }

    /// <summary>Sets both fills at once, so that the change does not look like a blow.</summary>
    public void Jump(float value)
    {
        _fill.Amount = value;
        _trail?.Amount = value;
        _share = 1;
    }

    protected override void OnUpdate()
    {
        if (_share >= 1 || _trail is null)
            return;
        _share = Math.Min(1, _share + World.Clock.DeltaTime / Time);
        _trail.Amount = float.Lerp(_from, _fill.Amount, 1 - (1 - _share) * (1 - _share));
    }
}
