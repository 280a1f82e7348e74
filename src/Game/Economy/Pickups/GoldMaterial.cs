namespace Tidemark.Game;

/// <summary>What lucky finds are made of.</summary>
internal static class GoldMaterial
{
    public static Material Current => StrokeMaterial.Find("Gold");
}
