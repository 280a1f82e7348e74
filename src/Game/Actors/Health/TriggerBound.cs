using System.Numerics;

namespace Tidemark.Game;

/// <summary>A ring on the ground that shows how far an attack reaches. On uneven ground the ring rises, or the higher ground would hide a part of it.</summary>
public sealed class TriggerBound : Component
{
    private const float Clearance = 0.06f;      // metres over the ground
    private const float HighestBank = 0.7f;     // metres; the ring does not rise onto anything higher, such as a cliff
    private const float RiseSpeed = 2;          // metres a second
    private const int Places = 12;              // places around the ring where the height of the ground is measured

    private ISolidGround? _ground;
    private float _rise;

    // The model of the ring is one metre wide.
    public void SetRadius(float radius) => Transform.LocalScale = new Vector3(2 * radius);

    protected override void OnEnabled()
    {
        _ground = World.Find<ISolidGround>();
        _rise = FindBank();
        Lay();
    }

    protected override void OnUpdate()
    {
        _rise = Numbers.MoveTowards(_rise, FindBank(), RiseSpeed * World.Clock.DeltaTime);
        Lay();
    }

    private void Lay() => Transform.LocalPosition = new Vector3(0, Clearance + _rise, 0);

    /// <summary>How far uneven ground lifts the ring, in metres.</summary>
    private float FindBank()
    {
        if (_ground is null || Transform.Parent is not { } feet)
            return 0;
        var (middle, radius, highest) = (feet.Position, Transform.LocalScale.X / 2, 0f);
        for (var i = 0; i < Places; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Places);
            var bank = _ground.SurfaceAt(middle.X + sin * radius, middle.Z + cos * radius) - middle.Y;
            if (bank < HighestBank)
                highest = MathF.Max(highest, bank);
        }
        return highest;
    }
}
