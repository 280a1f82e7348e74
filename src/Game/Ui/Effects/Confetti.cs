namespace Tidemark.Game;

/// <summary>Throws confetti from the middle and from both sides.</summary>
public sealed class Confetti : Component
{
    [Authored] private ParticleSystem _rootParticle = null!;
    [Authored] private ParticleSystem _leftParticle = null!;
    [Authored] private ParticleSystem _rightParticle = null!;
    [Authored] private float _leftEndAngle;             // degrees
    [Authored] private float _rightEndAngle;
    [Authored] private int _endVelocity;

    public void Show()
    {
        Swing(_leftParticle, _leftEndAngle);
        Swing(_rightParticle, _rightEndAngle);
        _rootParticle.Play();
        _leftParticle.Emit(1);
        _rightParticle.Emit(1);
    }

    protected override void OnDestroyed() => World.Tweens.Kill(this);

    private void Swing(ParticleSystem side, float angle)
    {
        World.Tweens.To(() => side.EmissionTurn, turn => side.EmissionTurn = turn, angle, _rootParticle.Duration).SetTarget(this).SetEase(Ease.OutSine);
        World.Tweens.To(() => side.StartSpeed, speed => side.StartSpeed = speed, _endVelocity, _rootParticle.Duration).SetTarget(this);
    }
}
