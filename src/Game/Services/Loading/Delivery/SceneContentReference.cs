namespace Tidemark.Game;

/// <summary>Names a scene. Nothing else can be put in its place.</summary>
public sealed class SceneContentReference(string assetGuid) : ContentReference(assetGuid)
{
    public override bool ValidateAsset(object asset) => false;
    public override bool ValidateAsset(string path) => false;
}
