namespace Tidemark.Game;

/// <summary>A pickup that is no goods, on its way.</summary>
public sealed class FakeResourceView : BaseResourceView<FakeResourceType>
{
    public static FakeResourceView Create(FakeResourceType kind, IResourceHolder from, IResourceHolder to)
    {
        var view = FakeResourceViewFactory.Instance.Create(kind);
        view.Initialize(from, to);
        return view;
    }
}
