namespace Tidemark.Game;

/// <summary>One improvement of a gem mine as the library shows it.</summary>
public struct ResourceMineGradeSettings
{
    [field: Authored] public ResourceType ResourceType { get; set; }

    [field: Authored] public ResourceType PriceType { get; set; }
    [field: Authored] public int PriceCount { get; set; }

    [field: Authored] public GradeType Type { get; set; }
    [field: Authored] public float Value { get; set; }
    [field: Authored] public int Level { get; set; }

    /// <summary>The value that replaces {0} in the text of the improvement.</summary>
    [field: Authored] public string? GradeValueDescription { get; set; }
    [field: Authored(Names = typeof(TextNames))] public string? GradeDescriptionKey { get; set; }

    public readonly GameSettings.ResourceSet Price => GameSettings.ResourceSet.Create(PriceType, PriceCount);
}
