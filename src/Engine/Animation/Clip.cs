namespace Tidemark.Engine;

/// <summary>A movement of a figure: tracks for its joints, and moments at which something happens.</summary>
public sealed class Clip
{
    public string Name { get; internal set; } = "";

    /// <summary>Seconds.</summary>
    [field: Authored] public float Length { get; private set; } = 1;

    /// <summary>Whether a joint without a track repeats the moves of the joint on the other side half a clip later, as legs do in walking.</summary>
    [field: Authored] public bool Opposite { get; private set; }

    /// <summary>Methods to call on the object that plays the clip, by the second of the clip.</summary>
    [field: Authored] public Dictionary<float, string> Events { get; private set; } = [];

    /// <summary>The movements of the joints, by the names of the joints.</summary>
    [field: Authored] public Dictionary<string, ClipTrack> Tracks { get; private set; } = [];

    internal JointPose At(string joint, float time)
    {
        if (Tracks.TryGetValue(joint, out var track))
            return track.At(time);
        if (Opposite && Tracks.TryGetValue(ModelBaker.MirrorName(joint), out var other))
            return other.MirroredAt((time + Length / 2) % Length);
        return JointPose.Rest;
    }
}
