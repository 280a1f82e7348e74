namespace Tidemark.Game;

/// <summary>A line from an enemy to his target. It fills until the blow falls.</summary>
public sealed class EnemyAimLine : EnemyAimShape
{
    [Authored] private BaseAimLine _aimLine = null!;
    [Authored] private CharacterHealthTriggerTarget? _trigger;      // knows the target; if null, found among the parents

    public override void Enable(bool value) => _aimLine.Enable(value);

    public override IEnumerator<Wait> BeginAttack(float time)
    {
        _trigger ??= GetComponentInParent<CharacterHealthTriggerTarget>();
        Aim();
        Enable(true);
        for (var t = 0f; t < 1;)
        {
            t += World.Clock.DeltaTime / time;
            Aim();
            _aimLine.UpdateFill(Math.Min(t, 1));
            yield return Wait.Frame;
        }
        Enable(false);
    }

    private void Aim()
    {
        if (_trigger is { Targets: [var target, ..] })
            _aimLine.AimAt(target.Transform.Position);
    }
}
