namespace Tidemark.Game;

/// <summary>Seconds that the hero has to rest somewhere until it is clear what he means.</summary>
public static class Intent
{
    /// <summary>The hero has stopped, and does not only run past.</summary>
    public const float Stopped = 0.1f;

    /// <summary>The hero stands still. He may now turn round by himself, or take a last step to something near him.</summary>
    public const float Halted = 0.4f;

    /// <summary>The hero waits for something to happen.</summary>
    public const float Waiting = 1.2f;

    /// <summary>The hero means this place, and not only his work or a fight beside it.</summary>
    public const float Staying = 3;

    /// <summary>The player insists: a building site or a mill now gets even the goods that his mission needs elsewhere.</summary>
    public const float Insisting = 8;
}
