namespace Tidemark.Game;

/// <summary>What a level of the home brings.</summary>
public sealed class HomeUpgradeVisualContainer
{
    [field: Authored] public Sprite? Image { get; private set; }
    [field: Authored(Names = typeof(TextNames))] public string NameKey { get; private set; } = "";

    /// <summary>Whether this level opens a room.</summary>
    [field: Authored] public bool UpRoom { get; private set; }

    /// <summary>Whether this level makes a room larger.</summary>
    [field: Authored] public bool UpSize { get; private set; }
}
