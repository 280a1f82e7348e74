namespace Tidemark.Game;

/// <summary>A second fill behind the bar of the task card. It also shows a step that is only begun, such as a price that is paid in part.</summary>
public sealed class BegunFill : Component
{
    private const float Speed = 3;                  // how many lengths of the bar the fill grows in a second

    [Authored(IsMain = true)] private Image _foes = null!;

    private Image _fill = null!;
    private UIProgressBar _bar = null!;

    protected override void OnCreated() => (_fill, _bar) = (GetComponent<Image>()!, GetComponentInParent<UIProgressBar>()!);
    protected override void OnEnabled() => _fill.Amount = 0;

    protected override void OnUpdate()
    {
        var condition = MissionsManager.Instance?.CurrentMission?.Condition;
        _foes.Enabled = condition is { IsInCave: true } && _bar.Parts is not null;
        if (condition is null)
            return;
        if (condition.WasPerformed)
        {
            // Until the card turns over, its numbers say that all is done, such as "12 / 12".
            if (_bar.Parts is var (_, all))
                _bar.Parts = (all, all);
            return;
        }
        _bar.Parts = condition.TargetValue <= 1 ? condition.BegunParts : null;
        // While the card counts the goods of a price, this fill shows how much is paid.
        var isPriced = _bar.Share is not null;
        var share = isPriced && condition.BegunParts is not null ? 0 : condition.BegunShare;
        var (done, steps) = isPriced ? (0, 1) : (condition.CurrentValue, Math.Max(1, condition.TargetValue));
        var goal = share > 0 ? MathF.Min((done + share) / steps, 1) : 0;
        _fill.Amount = MathF.Min(goal, _fill.Amount + Speed * World.Clock.DeltaTime);
    }
}
