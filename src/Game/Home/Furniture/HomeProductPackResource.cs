using System.Numerics;

namespace Tidemark.Game;

/// <summary>A small copy of a new piece for the home, to be picked up. The piece itself belongs to the player already.</summary>
public sealed class HomeProductPackResource : FakeResource
{
    private const float Size = 0.5f;

    [Authored] private Transform _place = null!;

    private HomeProduct? _homeProduct;

    public static HomeProductPackResource Create(HomeProduct product)
    {
        var pack = (HomeProductPackResource)Create(FakeResourceType.HomeProductPack, product.Transform.Position);
        pack._homeProduct = product;
        product.Transform.SetParent(pack._place, keepWorldPlacement: false);
        (product.Transform.LocalPosition, product.Transform.LocalScale) = (Vector3.Zero, new Vector3(Size));
        return pack;
    }

    public override void Destroy()
    {
        if (_homeProduct.IsAlive())
        {
            _homeProduct.Transform.LocalScale = Vector3.One;
            _homeProduct.Destroy();
        }
        _homeProduct = null;
        base.Destroy();
    }

    protected override void OnCollected(Transform target)
    {
        base.OnCollected(target);
        GameSession.Instance?.OnNewHomeItemCountChange(true);
    }
}
