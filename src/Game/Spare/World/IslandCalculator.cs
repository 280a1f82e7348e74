using System.Numerics;

namespace Tidemark.Game;

/// <summary>Spreads the parts of a level that was laid out in too small steps.</summary>
public sealed class IslandCalculator : Component
{
    [Authored] private float _sourceStep = 4;       // metres
    [Authored] private float _targeteStep = 6;

    private readonly List<IslandPartContainer> _islandParts = [];

    public void CollectIslandParts()
    {
        _islandParts.Clear();
        foreach (var part in GetComponentsInChildren<IslandPart>())
            _islandParts.Add(new IslandPartContainer(part, part.Transform.Position));
    }

    public void MoveIslandParts()
    {
        foreach (var (part, position) in _islandParts)
            part.Transform.Position = position / _sourceStep * _targeteStep;
    }

    private readonly record struct IslandPartContainer(IslandPart IslandPart, Vector3 InitialPosition);
}
