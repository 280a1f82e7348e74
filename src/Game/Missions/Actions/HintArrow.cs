using System.Numerics;

namespace Tidemark.Game;

/// <summary>Hops over the place where the player shall go, and makes room once he is there.</summary>
public sealed class HintArrow : FactoryProduct
{
    private const float Reach = 1.4f;                       // metres from the goal
    private const float Speed = 5;                          // sizes a second
    private const float Smallest = 0.01f;

    /// <summary>Where the player has to stand.</summary>
    public Vector3 Goal { get; private set; }

    /// <param name="position">The point under its tip.</param>
    /// <param name="goal">Where the player has to stand, if not there.</param>
    public static HintArrow Create(Vector3 position, Vector3? goal = null)
    {
        var arrow = HintArrowFactory.Instance.Create();
        arrow.Initialize(position, goal);
        return arrow;
    }

    public void Initialize(Vector3 position, Vector3? goal = null)
    {
        (Transform.Position, Goal) = (position, goal ?? position);
        Transform.LocalScale = Vector3.One;
    }

    protected override void OnUpdate()
    {
        var (size, wanted) = (Transform.LocalScale.X, IsHeroThere() ? Smallest : 1);
        if (size != wanted)
            Transform.LocalScale = new Vector3(Math.Clamp(wanted, size - Speed * Clock.Step, size + Speed * Clock.Step));
    }

    private bool IsHeroThere()
    {
        if (Location.Instance?.PlayerCharacter is not { } hero)
            return false;
        var way = hero.Transform.Position - Goal;
        // Behind the goal he would stand behind the arrow.
        way.Z /= way.Z > 0 ? 2 : 1;
        return way.X * way.X + way.Z * way.Z < Reach * Reach;
    }
}
