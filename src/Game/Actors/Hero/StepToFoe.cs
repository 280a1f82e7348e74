using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets the hero step to a foe who strikes him from just beyond the reach of his blade: the player thinks that the hero fights already.</summary>
public sealed class StepToFoe : Component
{
    private const float Grudge = 3;                         // seconds after a foe's blow in which the hero still steps up to him
    private const float Farthest = 1.2f;                    // metres; the hero does not step to a foe who is farther beyond the reach of the blade
    private const float Depth = 0.15f;                      // metres by which the foe is within reach after the step
    private const float Foothold = 0.3f;                    // metres from the end of the step within which the hero must find ground

    [Authored(IsMain = true)] private PlayerCharacter _hero = null!;
    [Authored] private CharacterMeleeAttack _blade = null!;
    [Authored] private CharacterHealthTrigger _reach = null!;

    private CharacterHealth? _foe;
    private double _grudgeEnd;

    protected override void OnEnabled() => _hero.Health.Struck += OnStruck;
    protected override void OnDisabled() => _hero.Health.Struck -= OnStruck;

    protected override void OnUpdate()
    {
        if (_foe is null)
            return;
        if (!_foe.IsAlive() || !_foe.Alive || World.Clock.Time > _grudgeEnd || Joystick.Instance is not { } stick || stick.Direction != Vector2.Zero)
            _foe = null;
        else if (_hero.ResourceCollector.StandTime > Intent.Halted && IsReady() && FindStep(_foe) is { } step)
        {
            _foe = null;
            _hero.Go(Vectors.Direction(step), step.Length(), yields: true);
        }
    }

    private void OnStruck(DamageSource? attacker)
    {
        if (attacker is CharacterHealth foe && _blade.IsValidTarget(foe))
            (_foe, _grudgeEnd) = (foe, World.Clock.Time + Grudge);
    }

    private bool IsReady() =>
        _blade is { IsActiveAndEnabled: true, Targets.Count: 0 } && _hero is { FisherState: false, Health: { Alive: true, IsUnwatched: false } };

    private Vector3? FindStep(CharacterHealth foe)
    {
        // The way is measured to the body of the foe: the middle of a large one is much farther away.
        var eye = Transform.Position + Vector3.UnitY;
        var way = ((foe.GetComponent<Collider>()?.ClosestPoint(eye) ?? foe.Transform.Position) - eye) with { Y = 0 };
        var missing = way.Length() - _reach.Radius;
        if (missing is <= 0 or > Farthest || !Helpers.IsVisible(Transform, foe))
            return null;
        var step = Vectors.Direction(way) * (missing + Depth);
        return IsSafe(Transform.Position + step) && !IsServed() ? step : null;
    }

    private bool IsSafe(Vector3 place) =>
        _hero.Agent.FitsNear(place, Foothold) && !Nearest.Hurts(place) && !World.FindAll<WarnedGround>().Exists(ground => ground.Covers(place));

    /// <summary>Whether the hero has come to a fountain to get well.</summary>
    private bool IsServed() => World.FindAll<HealingFountain>().Exists(fountain => fountain.Serves(_hero.Health));
}
