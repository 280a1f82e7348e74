using System.Numerics;

namespace Tidemark.Game;

/// <summary>The kraken's head. It falls forward when an arm is cut down, and lies there until the hero has broken an eye.</summary>
public sealed class KrakenHead : Component
{
    private const float FallTime = 0.6f;                        // seconds, like all times here
    private const float LieTime = 2;
    private const float DeathTime = 1;
    private const float DrownTime = 8;
    private const float DrownDepth = 8;                         // metres
    private const float ShakePower = 3;

    private static readonly int HeadBackTrigger = Animator.Id("HeadBack");
    private static readonly int FalenTrigger = Animator.Id("Falen");
    private static readonly int Normal = Animator.Id("Normal");
    private static readonly int Death = Animator.Id("Death");

    [Authored] private List<KrakenBossEye> _eyes = [];
    [Authored] private CharacterHealth _health = null!;
    [Authored] private Animator _animator = null!;
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _deathVfx = CustomVfxType.None;
    [Authored] private Transform _explosionRoot = null!;
    [Authored] private Transform? _fallenPose;                  // where the head lies when it has fallen, so that the hero can reach it

    private Vector3 _place;
    private int _healthCondition;                               // how many eyes are whole

    /// <summary>Lets the head draw back, when the hero has not cut down the arm.</summary>
    public void HeadBack() => _animator.SetTrigger(HeadBackTrigger);

    public void Falen()
    {
        _animator.SetTrigger(FalenTrigger);
        if (_fallenPose is not null)
            Transform.MoveTo(_fallenPose.Position, FallTime).SetEase(Ease.InQuad);
    }

    /// <summary>Lets the fallen head lie until the hero has broken an eye.</summary>
    /// <param name="alive">Whether the kraken still lives. If not, the head stays down.</param>
    public IEnumerator<Wait> ShowHead(bool alive)
    {
        var condition = _healthCondition;
        yield return Wait.Seconds(LieTime);
        GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.Default, ShakePower);
        yield return Wait.Until(() => _healthCondition != condition || _health.Value <= 0);
        if (!alive)
            yield break;
        _animator.SetTrigger(Normal);
        if (_health.Value > 0)
            Transform.MoveTo(_place, FallTime);
    }

    public IEnumerator<Wait> Die()
    {
        _animator.SetTrigger(Death);
        CustomVfx.Create(_deathVfx, _explosionRoot.Position);
        yield return Wait.Seconds(DeathTime);
        StartRoutine(Drown());
    }

    public IEnumerator<Wait> Drown()
    {
        var (start, end) = (Transform.Position, Transform.Position - DrownDepth * Vector3.UnitY);
        for (var t = 0f; t < 1;)
        {
            t += World.Clock.DeltaTime / DrownTime;
            Transform.Position = Vector3.Lerp(start, end, Math.Clamp(t, 0, 1));
            yield return Wait.Frame;
        }
    }

    protected override void OnCreated()
    {
        (_place, _healthCondition) = (Transform.Position, _eyes.Count);
        _health.Attacked += OnAttacked;
    }

    private void OnAttacked(DamageSource? attacker)
    {
        var share = _health.Value / _health.InitialValue;
        _healthCondition = 0;
        for (var i = 0; i < _eyes.Count; i++)
        {
            var isWhole = share > i / (float)_eyes.Count;
            _eyes[i].SetActive(isWhole);
            _healthCondition += isWhole ? 1 : 0;
        }
    }
}
