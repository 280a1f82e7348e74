namespace Tidemark.Game;

/// <summary>The materials of things that shine golden.</summary>
internal static class GoldMaterial
{
    public static Material Current => StrokeMaterial.Find("Gold");

    /// <summary>For golden wood, stone and other goods, which nobody should mistake for gold itself.</summary>
    public static Material Goods => StrokeMaterial.Find("GoldenGoods");
}
