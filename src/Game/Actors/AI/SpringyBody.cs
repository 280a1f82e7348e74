using System.Numerics;

namespace Tidemark.Game;

/// <summary>Moves a figure when it appears and when a blow hits it.</summary>
public sealed class SpringyBody : Component
{
    private const float AppearTime = 0.45f;         // seconds
    private const float FlinchTime = 0.32f;
    private const float LeapTime = 0.6f;
    private const float LeapHeight = 1.2f;          // metres

    [Authored] private CharacterHealth _health = null!;
    [Authored] private Transform _body = null!;
    [Authored] private ParticleSystem? _arrival;    // seen when the figure appears
    [Authored] private float _way = 0.35f;          // how far a blow throws the figure back
    [Authored] private float _squash = 0.3f;        // share of the figure's height by which a blow presses the figure flat
    [Authored] private Transform? _perch;           // the place from which the creature leaps down when it appears

    private Vector3 _place;
    private Vector3 _size;
    private Vector3 _push;
    private Routine? _motion;

    /// <summary>The usual scale of the figure.</summary>
    public Vector3 Size => _size;

    protected override void OnCreated()
    {
        (_place, _size) = (_body.LocalPosition, _body.LocalScale);
        _health.Struck += OnStruck;
    }

    protected override void OnEnabled() => Begin(_perch is { } perch ? LeapDown(perch) : Appear());

    protected override void OnDisabled() => Flinch(1);

    private void OnStruck(DamageSource? attacker)
    {
        if (!SceneObject.IsActiveInHierarchy)
            return;
        var way = attacker.IsAlive() ? Vectors.Direction((Transform.Position - attacker.Transform.Position) with { Y = 0 }) : -Transform.Forward;
        _push = Transform.InverseTransformDirection(way) * _way;
        Begin(Flinch());
    }

    private void Begin(IEnumerator<Wait> motion)
    {
        _motion?.Stop();
        _motion = StartRoutine(motion);
    }

    private IEnumerator<Wait> Appear()
    {
        _body.LocalScale = Vector3.Zero;
        // Waits until the creature has been put into its place.
        yield return Wait.Frame;
        _arrival?.Play();
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / AppearTime)
        {
            var swing = MathF.Exp(-5 * share) * MathF.Cos(share * 3 * MathF.PI);
            _body.LocalScale = _size * new Vector3(1 - swing, Math.Max(0, 1 - swing * swing * MathF.Sign(swing)), 1 - swing);
            yield return Wait.Frame;
        }
        _body.LocalScale = _size;
    }

    private IEnumerator<Wait> LeapDown(Transform perch)
    {
        var start = Transform.InverseTransformPoint(perch.Position);
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / LeapTime)
        {
            _body.LocalPosition = Vector3.Lerp(start, _place, share) + Vector3.UnitY * (LeapHeight * 4 * share * (1 - share));
            yield return Wait.Frame;
        }
        _body.LocalPosition = _place;
        _arrival?.Play();
        Begin(Flinch());
    }

    private IEnumerator<Wait> Flinch()
    {
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / FlinchTime)
        {
            Flinch(share);
            yield return Wait.Frame;
        }
        Flinch(1);
    }

    /// <param name="share">From 0, when the blow hits, to 1, when the figure stands as before.</param>
    private void Flinch(float share)
    {
        // Pressed flat at first, the figure stretches beyond its height before it settles.
        var rest = 1 - share;
        var squash = _squash * rest * MathF.Cos(share * 1.5f * MathF.PI);
        _body.LocalPosition = _place + _push * (rest * rest * Math.Min(1, share * 6));
        _body.LocalScale = _size * new Vector3(1 + squash * 0.6f, 1 - squash, 1 + squash * 0.6f);
    }
}
