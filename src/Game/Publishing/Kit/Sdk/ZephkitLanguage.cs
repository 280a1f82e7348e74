namespace Tidemark.Game;

/// <summary>The languages that the kit knows. The game does not speak all of them.</summary>
public enum ZephkitLanguage
{
    English,
    Russian,
    German,
    French,
    Spanish,
    Italian,
    Portuguese,
    Japanese,
    Chinese,
    ChineseSimplified,
    ChineseTraditional,
    Korean,
    Hindi,
    Arabic,
    Other,
}
