using System.Numerics;

namespace Tidemark.Game;

/// <summary>Walks the sample island by arrow keys, WASD, a gamepad or the stick on the screen.</summary>
public sealed class TestHero : Component
{
    private const float WalkSpeed = 5;          // metres a second
    private const float StartTime = 0.12f;      // seconds to full speed
    private const float GrassHeight = -0.1f;
    private const float TurnTime = 0.08f;       // seconds for most of a turn

    private static readonly int Direct = Animator.Id("Direct");

    [Authored] private TestStick _stick = null!;
    [Authored] private AudioClip _sandStep = null!;
    [Authored] private AudioClip _grassStep = null!;

    private InputActions? _actions;
    private InputAction? _walk;
    private Vector3 _velocity;

    protected override void OnCreated()
    {
        _actions = InputActions.FromJson(World.Content.ReadText("TestGround.inputs.json")!);
        _walk = _actions.Find("Walk");
    }

    protected override void OnEnabled() => _actions!.Enable();
    protected override void OnDisabled() => _actions!.Disable();

    protected override void OnPhysicsStep()
    {
        var wish = _walk!.Read<Vector2>() is var keys && keys != Vector2.Zero ? keys : _stick.Direction;
        _velocity = Vectors.MoveTowards(_velocity, new Vector3(wish.X, 0, wish.Y) * WalkSpeed, WalkSpeed / StartTime * Clock.Step);
        var before = Transform.Position;
        if (_velocity != Vector3.Zero)
            GetComponent<NavAgent>()!.Move(_velocity * Clock.Step);
        if (wish != Vector2.Zero && Vectors.TryLook(new Vector3(wish.X, 0, wish.Y), Vector3.UnitY, out var ahead))
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, ahead, 1 - MathF.Exp(-Clock.Step / TurnTime));
        var speed = Vector3.Distance(before, Transform.Position) / Clock.Step;
        GetComponent<Animator>()!.SetFloat(Direct, speed / WalkSpeed);
    }

    // The walking clip calls it whenever a foot comes down.
    public void Step()
    {
        var isOnSand = Transform.Position.Y < GrassHeight;
        GetComponent<AudioSource>()!.PlayOnce(isOnSand ? _sandStep : _grassStep);
        if (isOnSand)
            GetComponent<ParticleSystem>()!.Play();
    }
}
