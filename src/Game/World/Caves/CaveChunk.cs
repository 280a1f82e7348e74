using System.Numerics;

namespace Tidemark.Game;

/// <summary>One of the pieces from which a <see cref="CaveGenerator"/> puts a cave together.</summary>
public sealed class CaveChunk : TypedFactoryProduct<CaveChunkType>
{
    [Authored] private Transform _exit = null!;

    /// <summary>Where the next piece begins.</summary>
    public Transform Exit => _exit;

    /// <param name="random">Chooses the piece and its foes. The same seed gives the same ones again.</param>
    /// <param name="index">Tells the foes of equal pieces apart in the save.</param>
    /// <param name="root">Where the piece begins.</param>
    /// <param name="isMirrored">Whether west and east change places.</param>
    public static CaveChunk Create(Random random, int index, IReadOnlyList<CaveChunk> templates, Transform root, Transform parent, bool isMirrored = false)
    {
        var piece = parent.SceneObject.World.Instantiate(templates[random.Next(templates.Count)], root.Position, root.Rotation, parent);
        if (isMirrored)
            piece.Mirror();
        piece.Initialize(random, index);
        return piece;
    }

    public void Initialize(Random random, int index)
    {
        GetComponent<CaveWings>()?.Raise();
        var foes = CaveEnemySet.Instance?.Enemies;
        foreach (var point in GetComponentsInChildren<AIEnemySpawnPoint>())
        {
            var foe = point.Create(random, index);
            foes?.Add(foe);
        }
    }

    private void Mirror()
    {
        foreach (var thing in Transform.Children)
        {
            var (place, turn) = (thing.LocalPosition, thing.LocalRotation);
            thing.LocalPosition = place with { X = -place.X };
            thing.LocalRotation = new Quaternion(turn.X, -turn.Y, -turn.Z, turn.W);
        }
        GetComponent<CaveWings>()?.Mirror();
    }
}
