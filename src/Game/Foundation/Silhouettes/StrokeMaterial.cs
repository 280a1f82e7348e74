namespace Tidemark.Game;

/// <summary>The two materials of outlines. <see cref="Find"/> also gives all others.</summary>
public static class StrokeMaterial
{
    /// <summary>Hides an outline.</summary>
    public static Material Transparent => Find("TransparentMaterial");

    public static Material Object => Find("Object_Stroke");

    /// <summary>The material of this name, or a plain one if the content has none, so that small tests need no materials.</summary>
    internal static Material Find(string name) => World.Current.Content.Find<Material>(name) ?? new Material { Name = name };
}
