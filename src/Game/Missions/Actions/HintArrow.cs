using System.Numerics;

namespace Tidemark.Game;

/// <summary>Hops over the place where the player shall go.</summary>
public sealed class HintArrow : FactoryProduct
{
    /// <param name="position">The point under its tip.</param>
    public static HintArrow Create(Vector3 position)
    {
        var arrow = HintArrowFactory.Instance.Create();
        arrow.Initialize(position);
        return arrow;
    }

    public void Initialize(Vector3 position) => Transform.Position = position;
}
