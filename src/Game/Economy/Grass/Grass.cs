using System.Numerics;

namespace Tidemark.Game;

/// <summary>Tells the grass of the level where somebody walks through it, so that it bends there.</summary>
public sealed class Grass : Component
{
    public const int ArraySize = 64;

    private static readonly PropertyId NumberOfGrassAgents = new("_NumberOfGrassAgents");
    private static readonly PropertyId Positions = new("_Positions");

    private readonly Vector4[] _positions = new Vector4[ArraySize];

    protected override void OnUpdate()
    {
        var agents = GrassAgent.GetInstances();
        var count = Math.Min(agents.Count, ArraySize);
        for (var i = 0; i < count; i++)
            _positions[i] = new Vector4(agents[i].Transform.Position + Vector3.UnitY, 0);
        World.Graphics.SetGlobal(NumberOfGrassAgents, count);
        if (count > 0)
            World.Graphics.SetGlobal(Positions, _positions);
    }
}
