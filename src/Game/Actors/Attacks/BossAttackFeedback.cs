namespace Tidemark.Game;

/// <summary>What the player hears, sees and feels of a boss's blow.</summary>
public class BossAttackFeedback : CharacterAttackFeedback
{
    private const float ShakePower = 3;

    [Authored] private List<AudioClip> _beginAttackSfxs = [];       // one of them is played, chosen at random
    [Authored] private List<AudioClip> _attackSfxs = [];
    [Authored] private Transform? _attackPoint;
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _vfx = CustomVfxType.None;
    [Authored] private GameplayCamera.ShakeType _shake = GameplayCamera.ShakeType.None;

    public override void BeginAttack() => Play(_beginAttackSfxs);

    public override void Attack()
    {
        Play(_attackSfxs);
        if (_attackPoint is not null && _vfx != CustomVfxType.None)
            CustomVfx.Create(_vfx, _attackPoint.Position);
        if (_shake != GameplayCamera.ShakeType.None)
            GameplayCamera.Instance?.DoShake(_shake, ShakePower);
    }

    private static void Play(List<AudioClip> sounds)
    {
        if (sounds.Count > 0)
            SoundFennelger.Instance?.PlaySfx(sounds.GetRandom());
    }
}
