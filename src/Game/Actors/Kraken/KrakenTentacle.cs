namespace Tidemark.Game;

/// <summary>An arm of the kraken. If it strikes and hits nobody, it lies there for a while, open to every blow.</summary>
public sealed class KrakenTentacle : FactoryProduct
{
    private const float RiseTime = 1;                           // seconds, like all times here
    private const float WarningTime = 1;
    private const float SwingStart = 0.5f;                      // after the warning has begun
    private const float OpenTime = 5;
    private const float RetreatTime = 2;
    private const float BlinkPace = 20;
    private const float ShakePower = 3;

    private static readonly int AttackTrigger = Engine.Animator.Id("Attack");
    private static readonly int AttackBack = Engine.Animator.Id("AttackBack");

    [Authored] private Animator _animator = null!;
    [Authored] private CharacterHealth _health = null!;

    /// <summary>Stands for the arm as the attacker. The arm's health cannot do that: it is switched off while the arm strikes, so the blow would do no damage.</summary>
    [Authored] private DamageSource _blow = null!;

    [Authored] private KrakenTentacleTrigger _trigger = null!;
    [Authored] private Renderer _warningPlane = null!;
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _hitVfx = CustomVfxType.None;

    public bool WasKilled { get; private set; }

    public CharacterHealth Health => _health;

    /// <param name="pose">Where the arm will strike. It rises behind this place.</param>
    public static KrakenTentacle Create(Transform pose)
    {
        var tentacle = KrakenTentacleFactory.Instance.Create();
        tentacle.Initialize(pose);
        return tentacle;
    }

    public IEnumerator<Wait> Attack(KrakenHead head)
    {
        FeedbacksLibrary.Instance?.OctopusTentacleRise.Play();
        yield return Wait.Seconds(RiseTime);
        yield return Wait.For(Warn());
        CustomVfx.Create(_hitVfx, _warningPlane.Transform.Position);
        FeedbacksLibrary.Instance?.OctopusTentacleHit.Play();
        ShakeCamera();
        if (_trigger.Targets.Count > 0)
        {
            Hit();
            yield return Wait.Seconds(RetreatTime);
        }
        else
        {
            ShowHealth(true);
            for (var t = 0f; t < OpenTime && _health.Value > 0; t += World.Clock.DeltaTime)
                yield return Wait.Frame;
            WasKilled = _health.Value <= 0;
        }
        ShowHealth(false);
        _animator.SetTrigger(AttackBack);
        ShakeCamera();
        if (WasKilled)
            head.Falen();
        else
            head.HeadBack();
        yield return Wait.Seconds(RetreatTime);
        Destroy();
    }

    /// <summary>Shows or hides the health of the arm, which can be hit only while its health is shown.</summary>
    public void ShowHealth(bool value)
    {
        _health.SceneObject.SetActive(value);
        if (value)
            _health.ShowHealthBar();
        else
            _health.HidewHealthBar();
    }

    public void ShakeCamera() => GameplayCamera.Instance?.DoShake(GameplayCamera.ShakeType.Default, ShakePower);

    /// <summary>Lets the warning blink, faster and faster.</summary>
    /// <param name="t">Seconds since the warning began.</param>
    public void UpdateSpriteColor(float t)
    {
        for (var slot = _warningPlane.Materials.Count - 1; slot >= 0; slot--)
            _warningPlane.SetOverride(slot, PropertyId.MainColor, _warningPlane.Materials[slot].Color.WithAlpha((MathF.Cos(t * t * BlinkPace) + 1) / 2));
    }

    private void Initialize(Transform pose)
    {
        WasKilled = false;
        _warningPlane.SceneObject.SetActive(false);
        (Transform.Position, Transform.Rotation) = (pose.Position, pose.Rotation);
        _health.SetParameters(GameSettings.Instance.KrakenBossTentacleHealth, 0);
        ShowHealth(false);
    }

    private IEnumerator<Wait> Warn()
    {
        _warningPlane.SceneObject.SetActive(true);
        var swings = false;
        for (var t = 0f; t < WarningTime; t += World.Clock.DeltaTime)
        {
            UpdateSpriteColor(t);
            if (t >= SwingStart && !swings)
            {
                swings = true;
                _animator.SetTrigger(AttackTrigger);
            }
            yield return Wait.Frame;
        }
        _warningPlane.SceneObject.SetActive(false);
    }

    private void Hit()
    {
        foreach (var target in _trigger.Targets.ToArray())
        {
            target.TakeDamage(_blow, GameSettings.Instance.KrakenBossTentacleDamage, critical: false, respawnAtNearestPoint: false);
            if (target.Value > 0)
                target.GetComponent<PlayerCharacter>()?.FakeDeathAndAlive();
        }
    }
}
