using System.Numerics;

namespace Tidemark.Benchmarks.Grove;

/// <summary>Walks round and round, arms and legs swinging.</summary>
internal sealed class Walker : Renderer
{
    private static readonly Vector3 Skin = new(224, 172, 132), Trousers = new(58, 62, 78), Hat = new(120, 84, 44);
    private static readonly Vector3[] Shirts = [new(196, 64, 56), new(56, 104, 176), new(214, 164, 52), new(96, 72, 150)];

    // Boxes on joints; a joint sits on its parent's and turns about x. A limb without a colour has that of the shirt.
    private static readonly Limb[] Limbs =
    [
        new(-1, new(0, 0.95f, 0), new(0.36f, 0.20f, 0.22f), 0, Trousers, 0, 0, 0),
        new(0, new(0, 0.10f, 0), new(0.44f, 0.50f, 0.26f), 0.25f, null, 0.05f, 0.04f, 0),
        new(1, new(0, 0.52f, 0), new(0.26f, 0.28f, 0.26f), 0.14f, Skin, 0, 0.06f, 1),
        new(2, new(0, 0.28f, 0), new(0.36f, 0.08f, 0.36f), 0.04f, Hat, 0, 0, 0),
        new(1, new(-0.28f, 0.46f, 0), new(0.12f, 0.32f, 0.14f), -0.16f, null, 0, 0.6f, 0),
        new(1, new(0.28f, 0.46f, 0), new(0.12f, 0.32f, 0.14f), -0.16f, null, 0, -0.6f, 0),
        new(4, new(0, -0.32f, 0), new(0.10f, 0.30f, 0.12f), -0.15f, Skin, -0.5f, 0.3f, 0),
        new(5, new(0, -0.32f, 0), new(0.10f, 0.30f, 0.12f), -0.15f, Skin, -0.5f, -0.3f, 0),
        new(0, new(-0.10f, -0.10f, 0), new(0.15f, 0.42f, 0.17f), -0.21f, Trousers, 0, -0.6f, 0),
        new(0, new(0.10f, -0.10f, 0), new(0.15f, 0.42f, 0.17f), -0.21f, Trousers, 0, 0.6f, 0),
        new(8, new(0, -0.42f, 0), new(0.13f, 0.43f, 0.15f), -0.215f, Skin, 0.4f, -0.4f, 1),
        new(9, new(0, -0.42f, 0), new(0.13f, 0.43f, 0.15f), -0.215f, Skin, 0.4f, 0.4f, 1),
    ];

    private readonly Matrix4x4[] _joints = new Matrix4x4[Limbs.Length];
    private DrawnMesh? _body;

    public int Number { get; set; }
    public Mesh? Shape { get; set; }

    /// <summary>Seconds since the start.</summary>
    public float Time { get; set; }

    public static Mesh Body(int shirt)
    {
        var mesh = new GroveMesh();
        for (var i = 0; i < Limbs.Length; i++)
        {
            mesh.HangOn(i);
            mesh.AddBox(Pivot(i) + new Vector3(0, Limbs[i].Middle, 0), Limbs[i].Size, Limbs[i].Color ?? Shirts[shirt]);
        }
        return mesh.Build("Walker", Limbs.Length);
    }

    protected override void OnCreated() => _body = ShowMesh(Shape!);

    protected override void OnUpdate()
    {
        var radius = 1.5f + Number % 3;
        var angle = Number + 1.4f * Time / radius;
        var (sine, cosine) = MathF.SinCos(angle);
        Transform.Position = new Vector3(-22.5f + 5 * (Number % 10) + radius * cosine, 0, 18.5f - 5 * (Number / 10) - radius * sine);
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle);
        for (var i = 0; i < Limbs.Length; i++)
        {
            var limb = Limbs[i];
            var turn = limb.Rest + limb.Swing * MathF.Sin(9 * Time + Number + limb.Delay);
            // North lies at +z here, so turns about x go the other way.
            var own = Matrix4x4.CreateRotationX(-turn) * Matrix4x4.CreateTranslation(limb.Joint);
            _joints[i] = limb.Parent < 0 ? own : own * _joints[limb.Parent];
        }
        for (var i = 0; i < Limbs.Length; i++)
            _joints[i] = Matrix4x4.CreateTranslation(-Pivot(i)) * _joints[i];
        _body!.Pose(_joints, World.Clock.Frame);
    }

    private static Vector3 Pivot(int limb) => limb < 0 ? Vector3.Zero : Limbs[limb].Joint + Pivot(Limbs[limb].Parent);

    private readonly record struct Limb(int Parent, Vector3 Joint, Vector3 Size, float Middle, Vector3? Color, float Rest, float Swing, float Delay);
}
