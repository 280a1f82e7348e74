using System.Numerics;

namespace Tidemark.Game;

/// <summary>A fallen enemy.</summary>
public sealed class AIEnemyDeath : AIBaseDeath<AIEnemyType>
{
    private static readonly int Sways = Engine.Animator.Id("Sways");

    [Authored] private RandomObjectSelector? _skinSelector;         // that of its figure unless content names another

    /// <param name="index">The look that it had.</param>
    /// <param name="fast">It lies there at once.</param>
    public static AIEnemyDeath Create(AIEnemyType type, int index, Transform pose, bool fast)
    {
        var body = AIEnemyDeathFactory.Instance.Create(type);
        body.Initialize(pose, fast);
        (body._skinSelector ??= body.GetComponentInChildren<RandomObjectSelector>())?.Index = index;
        return body;
    }

    /// <summary>Some wear clothes of their own, such as the king of the scarecrows.</summary>
    /// <param name="size">Of their figure at rest.</param>
    public void Dress(Model look, Vector3 size)
    {
        if (Animator.GetComponent<Model>() is { } body)
            (body.Shape, body.Transform.LocalScale) = (look.Shape, size);
    }

    /// <summary>It staggers before it falls, so that it lies there when <see cref="BossFall"/> lets the ground shake.</summary>
    public void Sway() => Animator.SetFloat(Sways, 1);
}
