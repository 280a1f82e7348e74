namespace Tidemark.Game;

/// <summary>The heading of a price card: what the site will be. A site without a name among the texts has none.</summary>
public sealed class SiteName : Component
{
    protected override void OnStarted()
    {
        var site = GetComponentInParent<LimitedResourceReceiverBase>(includeInactive: true)!;
        var isLand = site.ProductId.Contains(ResourceStorage.CellMask, StringComparison.Ordinal);
        var key = isLand ? "land_name_key" : $"{site.ProductId.ToLowerInvariant()}_name_key";
        if (LocalizationService.Instance is { IsReady: true } texts && texts.HasLocalizedString(key))
            GetComponent<LocalizedTextModule>()!.Key = key;
        else
            SceneObject.SetActive(false);
    }
}
