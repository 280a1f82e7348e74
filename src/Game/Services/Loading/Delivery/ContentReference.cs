namespace Tidemark.Game;

/// <summary>Names a piece of content, and keeps it once it is loaded.</summary>
public class ContentReference(string assetGuid)
{
    public string AssetGuid { get; } = assetGuid;

    /// <summary>The name of the part that is meant, or that of the whole.</summary>
    public string SubObjectName { get; init; } = assetGuid;

    public object RuntimeKey => AssetGuid;

    /// <summary>What was loaded through this reference; none before.</summary>
    public object? Asset => Operation is { IsValid: true, IsDone: true, Error: null } ? Operation.Value : null;

    /// <summary>The load that was started through this reference.</summary>
    internal ContentOperation? Operation { get; set; }

    public bool RuntimeKeyIsValid() => !string.IsNullOrEmpty(AssetGuid);

    /// <summary>Whether an editor may put this asset here.</summary>
    public virtual bool ValidateAsset(object asset) => true;

    /// <inheritdoc cref="ValidateAsset(object)"/>
    public virtual bool ValidateAsset(string path) => true;
}
