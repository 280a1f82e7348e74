namespace Tidemark.Game;

/// <summary>Leads from something that is for sale to the site where it is paid for.</summary>
public sealed class ProductPrice : Component
{
    [Authored(IsMain = true)] private LimitedResourceReceiver? _resourceReceiver;

    public LimitedResourceReceiver? LimitedResourceReceiver => _resourceReceiver;
}
