using System.Numerics;

namespace Tidemark.Game;

/// <summary>Shows that a blow has hit: the figure is pressed flat, thrown back a little, and springs up again.</summary>
public sealed class Flinch : Component
{
    private const float Time = 0.32f;               // seconds

    [Authored] private CharacterHealth _health = null!;
    [Authored] private Transform _body = null!;
    [Authored] private float _way = 0.35f;          // metres
    [Authored] private float _squash = 0.3f;        // of its height

    private Vector3 _place;
    private Vector3 _size;
    private Vector3 _push;
    private Routine? _reaction;

    protected override void OnCreated()
    {
        (_place, _size) = (_body.LocalPosition, _body.LocalScale);
        _health.Attacked += OnAttacked;
    }

    protected override void OnDisabled() => Show(1);

    private void OnAttacked(DamageSource? attacker)
    {
        if (!SceneObject.IsActiveInHierarchy)
            return;
        var way = attacker.IsAlive() ? Vectors.Direction((Transform.Position - attacker.Transform.Position) with { Y = 0 }) : -Transform.Forward;
        _push = Transform.InverseTransformDirection(way) * _way;
        _reaction?.Stop();
        _reaction = StartRoutine(React());
    }

    private IEnumerator<Wait> React()
    {
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / Time)
        {
            Show(share);
            yield return Wait.Frame;
        }
        Show(1);
    }

    /// <param name="share">From 0 to 1; at the end all is as before.</param>
    private void Show(float share)
    {
        // Out at once, back slowly; the height swings once beyond its rest.
        var rest = 1 - share;
        var squash = _squash * rest * MathF.Cos(share * 1.5f * MathF.PI);
        _body.LocalPosition = _place + _push * (rest * rest * Math.Min(1, share * 6));
        _body.LocalScale = _size * new Vector3(1 + squash * 0.6f, 1 - squash, 1 + squash * 0.6f);
    }
}
