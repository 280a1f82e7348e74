namespace Tidemark.Engine;

/// <summary>One instrument of a piece of music.</summary>
public sealed class MusicPart
{
    /// <summary>The sound that plays the notes: for middle C as it is written, for other notes higher or lower.</summary>
    [field: Authored] public SoundRecipe Sound { get; private set; } = null!;

    [field: Authored] public float Volume { get; private set; } = 0.5f;

    /// <summary>The lines are played one after another.</summary>
    [field: Authored] public List<NoteLine> Notes { get; private set; } = [];

    public int StepCount => Notes.Sum(line => line.Steps.Length);
}
