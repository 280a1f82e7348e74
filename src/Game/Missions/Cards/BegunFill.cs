namespace Tidemark.Game;

/// <summary>A second fill behind the bar of the task card. It runs ahead with a payment, which counts only when it is whole.</summary>
public sealed class BegunFill : Component
{
    private const float Speed = 3;                  // bars a second
    private const float Least = 0.25f;              // of the bar: less of it would look like a coin

    private Image _fill = null!;

    protected override void OnCreated() => _fill = GetComponent<Image>()!;
    protected override void OnEnabled() => _fill.Amount = 0;

    protected override void OnUpdate()
    {
        if (MissionsManager.Instance?.CurrentMission?.Condition is not { WasPerformed: false } condition)
            return;
        var share = condition.BegunShare;
        var goal = share > 0 ? MathF.Min((condition.CurrentValue + share) / Math.Max(1, condition.TargetValue), 1) : 0;
        _fill.Amount = goal < Least ? 0 : MathF.Min(goal, MathF.Max(_fill.Amount + Speed * World.Clock.DeltaTime, Least));
    }
}
