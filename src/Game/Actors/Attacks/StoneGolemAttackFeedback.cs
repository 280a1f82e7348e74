namespace Tidemark.Game;

/// <summary>The blow of a stone golem, with vibrations.</summary>
public sealed class StoneGolemAttackFeedback : BossAttackFeedback
{
    // The vibrations, each with the seconds to wait before it.
    private static readonly (float Pause, HapticFeedbackType Strength)[] Rumble =
        [(0, HapticFeedbackType.MediumImpact), (0.1f, HapticFeedbackType.LightImpact), (0.2f, HapticFeedbackType.LightImpact)];

    public override void Attack()
    {
        base.Attack();
        StartRoutine(RumbleRoutine());
    }

    private static IEnumerator<Wait> RumbleRoutine()
    {
        foreach (var (pause, strength) in Rumble)
        {
            if (pause > 0)
                yield return Wait.Seconds(pause);
            ServiceNullableSingleton<IHapticService>.Instance?.DoFeedback(strength);
        }
    }
}
