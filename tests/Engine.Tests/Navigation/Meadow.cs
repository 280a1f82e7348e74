/*
 * Builds a level ground with a navigation surface on a Beach and offers short ways to put agents,
 * walls and obstacles on it. The Beach holds the world and does the placing, so disposing the
 * Meadow just disposes the Beach.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

/// <summary>A flat land of 40 × 40 metres on which agents walk; the sea begins 15 metres to the west.</summary>
internal sealed class Meadow : IDisposable
{
    private readonly Beach _beach = new();

    public Meadow()
    {
        var ground = _beach.Place("ground", Vector3.Zero);
        ground.AddComponent<Hill>(hill => hill.Slope = 0);
        Surface = ground.AddComponent<NavSurface>();
    }

    public World World => _beach.World;
    public NavSurface Surface { get; }

    public void Dispose() => _beach.Dispose();

    public NavAgent Agent(float x, float z, Action<NavAgent>? prepare = null)
    {
        var agent = _beach.Place("crab", new Vector3(x, 0, z), "Player");
        return agent.AddComponent<NavAgent>(added => prepare?.Invoke(added));
    }

    public BoxCollider Wall(float x, float z, float width, float depth, float height = 2, float turn = 0)
    {
        // A wall is placed by its centre, so half the height lifts its foot to y = 0: a height of
        // 0.3 puts the centre at 0.15 and the top at 0.3.
        var wall = _beach.Wall(new Vector3(x, height / 2, z), new Vector3(width, height, depth));
        wall.Transform.LocalRotation = Vectors.Turn(0, turn, 0);
        return wall;
    }

    public NavObstacle Obstacle(float x, float z, float width, float depth) =>
        _beach.Place("obstacle", new Vector3(x, 0, z)).AddComponent<NavObstacle>(obstacle => obstacle.Size = new Vector3(width, 1, depth));

    public SceneObject Place(string name, Vector3 place) => _beach.Place(name, place);
}
