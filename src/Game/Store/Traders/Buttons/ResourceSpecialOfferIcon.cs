using System.Numerics;

namespace Tidemark.Game;

/// <summary>A rotating model of the goods that a trader sells. It is seen on his button and on the card of his offer.</summary>
public sealed class ResourceSpecialOfferIcon : TypedFactoryProduct<string>
{
    private const float Speed = 25;                     // degrees a second

    /// <summary>Null if there is no model for the product.</summary>
    public static ResourceSpecialOfferIcon? Create(string productId, Transform parent)
    {
        if (World.Current.Find<ResourceSpecialOfferIconFactory>() is not { } factory || !factory.HasModel(productId))
            return null;
        var icon = (ResourceSpecialOfferIcon)factory.Create(productId, parent);
        (icon.Transform.LocalPosition, icon.Transform.LocalRotation, icon.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        return icon;
    }

    protected override void OnEnabled() => StartRoutine(Spin.Turn(Transform, Vector3.UnitY, Speed));
}
