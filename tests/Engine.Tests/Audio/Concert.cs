namespace Tidemark.Engine.Tests.Audio;

/// <summary>A world with a few clips, a mixer and one source.</summary>
internal sealed class Concert : IDisposable
{
    private const string Mixer = """
        groups:
          Master: { parameter: MasterVolume }
          Master/BGM: { parameter: BgmVolume }
          Master/BGM/Music1:
          Master/BGM/Music2:
          Master/SFX: { parameter: SfxVolume }
          Master/SFX/Loud: { ducks: [Master/BGM], by: 20 }
        snapshots:
          Music1: { Master/BGM/Music1: 0, Master/BGM/Music2: -80 }
          Music2: { Master/BGM/Music1: { volume: -80, below: 500 }, Master/BGM/Music2: 0 }
        """;

    public Concert()
    {
        var content = new ContentLibrary();
        content.AddText("Knock.sound.yaml", "voices: { pitch: 200, volume: [0 0.5, 0.5 0] }");
        content.AddText("Tick.sound.yaml", "vary: 0.1\nvoices: { volume: [0 0.5, 0.1 0] }");
        content.AddText("Bead.sound.yaml", "gap: 0.1\nqueue: 2\nclimb: [0, 12, -12]\nvoices: { volume: [0 0.5, 0.05 0] }");
        content.AddText("Walk.music.yaml", "tempo: 120\nparts: { sound: Knock, notes: [C4 . E4+G4 . | A3, . . . .] }");
        content.AddText("AudioMixer.mixer.yaml", Mixer);
        World = new World(content) { ThrowsErrors = true };
        Source = World.CreateObject("Source").AddComponent<AudioSource>();
    }

    public World World { get; }
    public AudioSource Source { get; }
    public AudioMixer Groups => World.Content.Find<AudioMixer>("AudioMixer")!;
    public IEnumerable<string> Heard => ((SilentOutput)World.Platform.Sound).Played.Select(clip => clip.Name);

    public AudioClip Clip(string name) => World.Content.Find<AudioClip>(name)!;

    /// <summary>Lets a clip sound for ever through a group.</summary>
    public Voice Hold(string clip, string group)
    {
        var source = World.CreateObject(group).AddComponent<AudioSource>();
        (source.Clip, source.Output, source.Loops) = (Clip(clip), Groups.Find(group), true);
        source.Play();
        return World.Audio.Voices[^1];
    }

    public void Dispose() => World.Dispose();
}
