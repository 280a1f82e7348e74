using System.Numerics;

namespace Tidemark.Benchmarks;

/// <summary>Data without callbacks, like most components in a level.</summary>
public sealed class StaticCrate : Component
{
    [Authored] private int _health = 1;
    [Authored] private float _returnTime;
    [Authored] private Color _color = Color.White;
    [Authored] private Vector3 _size = Vector3.One;
    [Authored] private StaticLid _lid = null!;

    public bool IsWhole => _health > 0 && _returnTime >= 0 && _color.A > 0 && _size.X > 0 && _lid.IsAlive();
}
