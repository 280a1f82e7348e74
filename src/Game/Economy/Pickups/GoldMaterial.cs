namespace Tidemark.Game;

/// <summary>What lucky finds are made of.</summary>
internal static class GoldMaterial
{
    public static Material Current => StrokeMaterial.Find("Gold");

    /// <summary>For what is gathered there: nobody shall take it for gold.</summary>
    public static Material Goods => StrokeMaterial.Find("GoldenGoods");
}
