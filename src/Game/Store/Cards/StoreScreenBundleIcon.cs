using System.Numerics;

namespace Tidemark.Game;

/// <summary>The model of a pack, which turns on its card.</summary>
public sealed class StoreScreenBundleIcon : TypedFactoryProduct<IAPStoreBundleType>
{
    private const float Speed = 25;                     // degrees a second
    private static readonly Quaternion Front = Quaternion.CreateFromAxisAngle(Vector3.UnitY, 2.8f);

    /// <summary>Null if there is no model for the pack.</summary>
    public static StoreScreenBundleIcon? Create(IAPStoreBundleType type, Transform parent)
    {
        if (World.Current.Find<StoreScreenBundleIconFactory>() is not { } factory || !factory.HasModel(type))
            return null;
        var icon = factory.Create(type, parent);
        (icon.Transform.LocalPosition, icon.Transform.LocalRotation, icon.Transform.LocalScale) = (Vector3.Zero, Front, Vector3.One);
        return icon;
    }

    protected override void OnEnabled() => StartRoutine(Spin.Turn(Transform, Vector3.UnitY, Speed));
}
