namespace Tidemark.Game;

/// <summary>A flying pickup that no storage holds, such as experience or health.</summary>
public sealed class FakeResourceView : BaseResourceView<FakeResourceType>
{
    public static FakeResourceView Create(FakeResourceType kind, IResourceHolder from, IResourceHolder to)
    {
        var view = FakeResourceViewFactory.Instance.Create(kind);
        view.Initialize(from, to);
        return view;
    }
}
