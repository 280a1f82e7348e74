namespace Tidemark.Game;

/// <summary>For developers: when the hero steps onto this pad, a backpack flies from him, a hole without fossils gives its goods, and fruits fall from a branch.</summary>
public sealed class TestGoods : ResourceCollectorTrigger
{
    private const string Placement = "test_goods";
    private const int Fruits = 3;

    [Authored] private Transform _branch = null!;
    [Authored] private ResourceType _fruit;

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        FakeResourceView.Create(FakeResourceType.Backpack, target, this);
        ResourceHoleDropController.Instance?.DropContents(Transform.Position, Placement);
        Resource.CreateSet(_fruit, _branch.Position, Fruits, ResourceBehaviourType.Default, Placement);
    }
}
