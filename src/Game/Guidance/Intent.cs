namespace Tidemark.Game;

/// <summary>Seconds that the hero has to rest somewhere until it is clear what he means.</summary>
public static class Intent
{
    /// <summary>The hero has stopped, and does not only run past.</summary>
    public const float Stopped = 0.1f;

    /// <summary>The hero has come to a halt, and may turn to what lies beside him.</summary>
    public const float Halted = 0.4f;

    /// <summary>The hero waits for something to happen.</summary>
    public const float Waiting = 1.2f;

    /// <summary>The hero means this place, and not only his work or a fight beside it.</summary>
    public const float Staying = 3;

    /// <summary>The player insists: the hero gives even what his task needs elsewhere.</summary>
    public const float Insisting = 8;
}
