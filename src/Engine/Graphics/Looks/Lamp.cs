using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A light around its object, such as the hero's lamp in a cave.</summary>
public sealed class Lamp : Component
{
    [Authored(IsMain = true)] private Vector3 _color = new(1.60f, 0.90f, 0.34f);
    [Authored] private float _reach = 9.5f;

    private Motion _motion = new();

    /// <summary>The colour as linear light; it may exceed 1.</summary>
    public Vector3 Color { get => _color; set => _color = value; }

    /// <summary>Metres at which the light has faded out.</summary>
    public float Reach { get => _reach; set => _reach = value; }

    protected internal override void OnEnabled()
    {
        _motion.Leap();
        World.Graphics.Add(this);
    }

    protected internal override void OnDisabled() => World.Graphics.Remove(this);

    internal LampLight Describe(long tick)
    {
        _motion.MoveTo(Transform.LocalToWorld, tick, 2);
        return new LampLight(_motion.Before.Translation, _motion.Now.Translation, Color, Reach);
    }
}
