using System.Numerics;

namespace Tidemark.Game;

/// <summary>Switches a widget between two sizes.</summary>
public sealed class SizeChanger : Component, INeedsBox
{
    [Authored] private Vector2 _smallSize;
    [Authored] private Vector2 _bigSize;

    public void SetSmall() => GetComponent<Box>()!.Size = _smallSize;
    public void SetBig() => GetComponent<Box>()!.Size = _bigSize;
}
