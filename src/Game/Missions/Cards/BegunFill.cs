namespace Tidemark.Game;

/// <summary>
/// A second fill behind the bar of the task card. It runs ahead with a payment, which counts only when it is whole, and with the foes
/// of a camp; those the bar counts meanwhile. In a cave a sign says so, where the card has counted something else before.
/// </summary>
public sealed class BegunFill : Component
{
    private const float Speed = 3;                  // bars a second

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
            // It stays so until the card turns.
            if (_bar.Parts is var (_, all))
                _bar.Parts = (all, all);
            return;
        }
        _bar.Parts = condition.TargetValue <= 1 ? condition.BegunParts : null;
        // Behind the numbers of a price it tells of its payment alone, and not of foes or steps.
        var isPriced = _bar.Share is not null;
        var share = isPriced && condition.BegunParts is not null ? 0 : condition.BegunShare;
        var (done, steps) = isPriced ? (0, 1) : (condition.CurrentValue, Math.Max(1, condition.TargetValue));
        var goal = share > 0 ? MathF.Min((done + share) / steps, 1) : 0;
        _fill.Amount = MathF.Min(goal, _fill.Amount + Speed * World.Clock.DeltaTime);
    }
}
