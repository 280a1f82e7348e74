using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Shows the world as seen from its object. Points on the screen are pixels from the lower left corner.</summary>
public sealed class Camera : Component
{
    private const float Near = 0.5f;
    private const float Far = 400;

    [Authored] private float _fieldOfView = 36;
    [Authored] private float _across;
    [Authored] private bool _isOrthographic;
    [Authored] private float _halfHeight = 10;
    [Authored] private int _order;
    [Authored] private List<string>? _layers;
    [Authored] private ClearMode _clear;
    [Authored] private Color _background = Color.Black;
    [Authored] private bool _hasFog = true;
    [Authored] private LevelLook? _look;

    private Motion _motion = new();
    private int? _mask;

    public bool IsOrthographic { get => _isOrthographic; set => _isOrthographic = value; }

    /// <summary>Degrees that the camera sees from bottom to top. In a narrow window it can see more, because of <see cref="Across"/>.</summary>
    public float FieldOfView { get => _fieldOfView; set => _fieldOfView = value; }

    /// <summary>The camera sees at least this many degrees from side to side, even in a narrow window. 0 sets no minimum.</summary>
    public float Across { get => _across; set => _across = value; }

    /// <summary>Metres from the middle to the top, for an orthographic camera.</summary>
    public float HalfHeight { get => _halfHeight; set => _halfHeight = value; }

    public int Order { get => _order; set => _order = value; }
    public ClearMode Clear { get => _clear; set => _clear = value; }
    public Color Background { get => _background; set => _background = value; }

    /// <summary>Whether far things fade into the haze of the level.</summary>
    public bool HasFog { get => _hasFog; set => _hasFog = value; }

    /// <summary>The camera's own light, for pictures of single things; none to use that of the level.</summary>
    public LevelLook? Look { get => _look; set => _look = value; }

    /// <summary>The bits of the layers that the camera shows.</summary>
    public int Layers { get => _mask ??= _layers is null ? ~0 : Engine.Layers.Mask([.. _layers]); set => _mask = value; }

    /// <summary>The texture that the camera draws into; none for the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Width divided by height.</summary>
    public float Aspect => ScreenSize is { Y: > 0 } size ? size.X / size.Y : 1;

    private Vector2 ScreenSize => Target is null ? World.Platform.Window.Size : new Vector2(Target.Width, Target.Height);

    /// <summary>From the camera's space to the picture.</summary>
    internal Matrix4x4 Projection
    {
        get
        {
            if (IsOrthographic)
                return Matrix4x4.CreateOrthographicLeftHanded(2 * HalfHeight * Aspect, 2 * HalfHeight, -Far, Far);
            var half = MathF.Tan(float.DegreesToRadians(Math.Clamp(FieldOfView, 1, 170)) / 2);
            if (Across > 0)
                half = MathF.Max(half, MathF.Tan(float.DegreesToRadians(MathF.Min(Across, 170)) / 2) / Aspect);
            return Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(2 * MathF.Atan(half), Aspect, Near, Far);
        }
    }

    /// <summary>Metres from the middle of the picture to its side, at some distance ahead of the camera.</summary>
    public float GetHalfWidth(float distance) => (IsOrthographic ? 1 : distance) / Projection.M11;

    /// <summary>Where a point is seen on the screen. Z is its distance ahead, negative behind the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var local = Vector3.Transform(point - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        var seen = Vector4.Transform(new Vector4(local, 1), Projection);
        if (!IsOrthographic && local.Z <= 0)
            return new Vector3(-ScreenSize.X, -ScreenSize.Y, local.Z);
        var place = (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * ScreenSize;
        return new Vector3(place, local.Z);
    }

    /// <summary>The ray from the camera through a point of the screen.</summary>
    public Ray ScreenToRay(Vector2 point)
    {
        var place = point / ScreenSize * 2 - Vector2.One;
        var projection = Projection;
        var side = new Vector3(place.X / projection.M11, place.Y / projection.M22, 0);
        return IsOrthographic
            ? new Ray(Transform.Position + Transform.TransformDirection(side), Transform.Forward)
            : new Ray(Transform.Position, Vector3.Normalize(Transform.TransformDirection(side + Vector3.UnitZ)));
    }

    /// <summary>Draws at once into <see cref="Target"/>, which must be set.</summary>
    public void Render() => World.Graphics.Render(this, hasShadows: false);

    /// <summary>Draws at once into a texture, with shadows.</summary>
    public void Render(RenderTexture target)
    {
        (Target, var window) = (target, Target);
        World.Graphics.Render(this, hasShadows: true);
        Target = window;
    }

    protected internal override void OnEnabled()
    {
        _motion.Leap();
        World.Graphics.Add(this);
    }

    protected internal override void OnDisabled() => World.Graphics.Remove(this);

    internal void Describe(CameraPicture picture, long tick)
    {
        // The scales of the parents are left out, as they would distort the picture.
        var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
        place.Translation = Transform.Position;
        _motion.MoveTo(place, tick, 2);
        (picture.Now, picture.Before, picture.Projection) = (_motion.Now, _motion.Before, Projection);
        (picture.Clear, picture.Background, picture.HasFog) = (Clear, Background, HasFog);
        (picture.Target, picture.Layers, picture.Tick) = (Target, Layers, tick);
    }
}
