namespace Tidemark.Game;

/// <summary>A feast. While it lasts, the princess strolls only around it.</summary>
public sealed class Festivity : Component
{
    [Authored] private float _radius = 2;

    public float Radius => _radius;
}
