namespace Tidemark.Game;

/// <summary>
/// How many seconds the hero has to rest somewhere until it is clear what he means. A site, a mill, a store or a stall serves him after one of these
/// times, and whatever opens because he stands there waits for one, too.
/// </summary>
public static class Intent
{
    /// <summary>The hero has stopped, and does not only run past. He gives what his task wants here, and what he can spare.</summary>
    public const float Stopped = 0.1f;

    /// <summary>The hero has come to a halt. He turns to what the player has just missed, or takes a last step towards it. A place opens even if he only touches its ground.</summary>
    public const float Halted = 0.4f;

    /// <summary>The hero waits for something to happen, such as to get back what he has thrown away.</summary>
    public const float Waiting = 1.2f;

    /// <summary>The hero means this place, and not only his work or a fight beside it. He also gives what he has just gathered here.</summary>
    public const float Staying = 3;

    /// <summary>The player insists against all advice. The hero gives even what his task asks for elsewhere.</summary>
    public const float Insisting = 8;
}
