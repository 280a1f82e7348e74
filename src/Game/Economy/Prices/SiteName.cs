namespace Tidemark.Game;

/// <summary>The heading of a price card: what the site will be.</summary>
public sealed class SiteName : Component
{
    protected override void OnStarted()
    {
        var site = GetComponentInParent<LimitedResourceReceiverBase>(includeInactive: true)!;
        if (FindKey(site.ProductId) is { } key)
            GetComponent<LocalizedTextModule>()!.Key = key;
        else
            SceneObject.SetActive(false);
    }

    /// <summary>The key of the text that names a product; null if there is none.</summary>
    public static string? FindKey(string product)
    {
        if (LocalizationService.Instance is not { IsReady: true } texts)
            return null;
        var key = KeyOf(product);
        return texts.HasLocalizedString(key) ? key : product.Contains(ResourceStorage.CellMask, StringComparison.Ordinal) ? "land_name_key" : null;
    }

    public static string KeyOf(string product) => product.ToLowerInvariant() + "_name_key";
}
