namespace Tidemark.Game;

/// <summary>A blueprint on its way to the site that needs it.</summary>
public sealed class BlueprintResourceView : BaseResourceView<string>
{
    public static BlueprintResourceView Create(string productId, IResourceHolder from, IResourceHolder to)
    {
        var factory = BlueprintResourceViewFactory.Instance;
        var view = factory.Create(factory.Types.Contains(productId) ? productId : BlueprintResource.Default);
        view.Initialize(from, to);
        return view;
    }
}
