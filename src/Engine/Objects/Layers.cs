namespace Tidemark.Engine;

/// <summary>The layers of scene objects. A trigger notices only colliders on layers that its own layer meets.</summary>
public static class Layers
{
    /// <summary>Each layer with layers that it meets. A pair is written once, at either of its two layers.</summary>
    private static readonly (string Name, string[] Meets)[] All =
    [
        ("Default", ["Default", "Player", "DefaultTrigger", "Projectile"]),
        ("Player", ["PlayerTrigger", "DefaultTrigger", "Projectile"]),
        ("PlayerTrigger", []),
        ("DefaultTrigger", []),
        ("Resource", ["ResourceTrigger"]),
        ("ResourceTrigger", []),
        ("Projectile", []),
        ("InreriorObject", ["InreriorObject"]),
        ("Sand", ["SandTrigger"]),
        ("SandTrigger", []),
    ];

    private static readonly int[] Meetings = FindMeetings();

    public static IReadOnlyList<string> Names { get; } = [.. All.Select(layer => layer.Name)];

    /// <summary>The number of the layer, or -1 when no layer has the name.</summary>
    public static int IndexOf(string name) => Array.FindIndex(All, layer => layer.Name == name);

    /// <summary>The bits of the named layers; unknown names add nothing.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            if (IndexOf(name) is var index and >= 0)
                mask |= 1 << index;
        }
        return mask;
    }

    public static bool Meet(int first, int second) => (Meetings[first] & 1 << second) != 0;

    private static int[] FindMeetings()
    {
        var meetings = new int[32];
        for (var i = 0; i < All.Length; i++)
        {
            meetings[i] |= Mask(All[i].Meets);
            foreach (var other in All[i].Meets)
                meetings[IndexOf(other)] |= 1 << i;
        }
        return meetings;
    }
}
