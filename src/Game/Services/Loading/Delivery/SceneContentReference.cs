namespace Tidemark.Game;

/// <summary>Names a scene. No asset can be assigned to it.</summary>
public sealed class SceneContentReference(string assetGuid) : ContentReference(assetGuid)
{
    public override bool ValidateAsset(object asset) => false;
    public override bool ValidateAsset(string path) => false;
}
