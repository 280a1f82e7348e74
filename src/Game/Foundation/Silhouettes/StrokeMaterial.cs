namespace Tidemark.Game;

/// <summary>The materials of outlines.</summary>
public static class StrokeMaterial
{
    /// <summary>Hides an outline.</summary>
    public static Material Transparent => Find("TransparentMaterial");

    public static Material Object => Find("Object_Stroke");

    /// <summary>The material of this name, or a plain one, as small tests have no materials.</summary>
    internal static Material Find(string name) => World.Current.Content.Find<Material>(name) ?? new Material { Name = name };
}
