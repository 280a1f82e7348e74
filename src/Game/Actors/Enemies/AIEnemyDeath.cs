using System.Numerics;

namespace Tidemark.Game;

/// <summary>The body that a fallen enemy leaves.</summary>
public sealed class AIEnemyDeath : AIBaseDeath<AIEnemyType>
{
    private static readonly int Sways = Engine.Animator.Id("Sways");

    [Authored] private RandomObjectSelector? _skinSelector;         // if null, found in the body's figure

    /// <param name="index">The number of the look that the enemy had.</param>
    /// <param name="fast">The enemy lies there at once, without falling.</param>
    public static AIEnemyDeath Create(AIEnemyType type, int index, Transform pose, bool fast)
    {
        var body = AIEnemyDeathFactory.Instance.Create(type);
        body.Initialize(pose, fast);
        (body._skinSelector ??= body.GetComponentInChildren<RandomObjectSelector>())?.Index = index;
        return body;
    }

    /// <summary>Gives the body the look of its enemy. Some enemies look unlike others of their kind.</summary>
    /// <param name="size">The usual size of the enemy's figure.</param>
    public void Dress(Model look, Vector3 size)
    {
        if (Animator.GetComponent<Model>() is { } body)
            (body.Shape, body.Transform.LocalScale) = (look.Shape, size);
    }

    /// <summary>Lets the enemy stagger before it falls, so that it hits the ground just when <see cref="BossFall"/> shakes the camera.</summary>
    public void Sway() => Animator.SetFloat(Sways, 1);
}
