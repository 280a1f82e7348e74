namespace Tidemark.Game;

/// <summary>Names a piece of content, and holds it once it is loaded.</summary>
public class ContentReference(string assetGuid)
{
    public string AssetGuid { get; } = assetGuid;

    /// <summary>The name of the wanted part of the content, or of the whole content.</summary>
    public string SubObjectName { get; init; } = assetGuid;

    public object RuntimeKey => AssetGuid;

    /// <summary>The content that was loaded through this reference; null before.</summary>
    public object? Asset => Operation is { IsValid: true, IsDone: true, Error: null } ? Operation.Value : null;

    /// <summary>The load that was started through this reference.</summary>
    internal ContentOperation? Operation { get; set; }

    public bool RuntimeKeyIsValid() => !string.IsNullOrEmpty(AssetGuid);

    /// <summary>Whether this asset may be assigned to the reference.</summary>
    public virtual bool ValidateAsset(object asset) => true;
    public virtual bool ValidateAsset(string path) => true;
}
