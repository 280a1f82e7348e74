namespace Tidemark.Engine;

/// <summary>A state of a figure: which clip plays, and which states can follow.</summary>
public sealed class StateRecipe
{
    [field: Authored(IsMain = true)] public string Clip { get; private set; } = "";

    /// <summary>How fast the clip plays: a number, a parameter, or a parameter and a factor for it.</summary>
    [field: Authored] public string Speed { get; private set; } = "1";

    /// <summary>A parameter and a second of the clip. Up to that second the parameter is a further factor for <see cref="Speed"/>.</summary>
    [field: Authored] public string? WindUp { get; private set; }

    /// <summary>A parameter from 0 to 1 that says which moment of the clip is shown.</summary>
    [field: Authored] public string? Share { get; private set; }

    /// <summary>The layer whose joints the state moves; without one it moves all joints.</summary>
    [field: Authored] public string? Layer { get; private set; }

    /// <summary>The state that follows when the clip has ended. After a blow that moves only the arms, <c>Idle</c> lets the arms move with the rest of the body again, even if the body walks.</summary>
    [field: Authored] public string? Next { get; private set; }

    /// <summary>Whether the figure keeps the clip's last pose.</summary>
    [field: Authored] public bool Stays { get; private set; }

    /// <summary>Seconds in which the figure's pose blends into this state.</summary>
    [field: Authored] public float Blend { get; private set; } = 0.12f;

    /// <summary>Other states that can follow, each with its condition.</summary>
    [field: Authored] public Dictionary<string, Condition> To { get; private set; } = [];
}
