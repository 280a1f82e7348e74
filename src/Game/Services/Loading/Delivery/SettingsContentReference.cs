namespace Tidemark.Game;

/// <summary>Names a settings object of one class.</summary>
public sealed class SettingsContentReference<T>(string assetGuid) : ContentReference(assetGuid) where T : SettingsAsset
{
    public new T? Asset => base.Asset as T;
}
