namespace Tidemark.Game;

/// <summary>The task of a scene of the prologue.</summary>
public sealed class TaskCardIntroData
{
    /// <summary>Whether the scene shows a card.</summary>
    [field: Authored] public bool Active { get; set; }
    [field: Authored] public Sprite? TargetIcon { get; set; }
    [field: Authored(Names = typeof(TextNames))] public string DescriptionKey { get; set; } = "";
    [field: Authored] public int TargetValue { get; set; } = 1;

    /// <summary>Shows the place of the task when the player touches the card.</summary>
    public Action? TipAction { get; set; }
}
