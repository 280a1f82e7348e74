using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>Makes the samples of clips on a thread of its own, and keeps them.</summary>
public sealed class ClipStore : IDisposable
{
    private const int KeptTunes = 4;            // enough for music, ambience, a fight and a screen at once

    private readonly ContentLibrary _library;
    private readonly BakeCache _bakes;
    private readonly ConcurrentDictionary<AudioClip, Recording> _made = [];
    private readonly ConcurrentQueue<Voice> _waiting = [];
    private readonly Queue<AudioClip> _tunes = [];
    private readonly AutoResetEvent _bell = new(false);
    private readonly Thread _thread;
    private volatile bool _hasEnded;

    /// <summary>Begins to make all sounds of the game. Clips for which a voice waits come first.</summary>
    public ClipStore(ContentLibrary library, BakeCache bakes)
    {
        (_library, _bakes) = (library, bakes);
        _thread = new Thread(Work) { IsBackground = true, Name = "Sounds", Priority = ThreadPriority.BelowNormal };
        _thread.Start();
    }

    /// <summary>Gives a voice its samples. If they are still to be made, it gets them later.</summary>
    public void Serve(Voice voice)
    {
        voice.Recording = _made.GetValueOrDefault(voice.Clip);
        if (voice.Recording is not null)
            return;
        _waiting.Enqueue(voice);
        _bell.Set();
    }

    public void Dispose()
    {
        _hasEnded = true;
        _bell.Set();
        _thread.Join();
        _bell.Dispose();
    }

    private void Work()
    {
        MakeSounds();
        while (!_hasEnded)
        {
            ServeWaiting();
            _bell.WaitOne();
        }
    }

    private void MakeSounds()
    {
        foreach (var name in _library.Names<SoundRecipe>())
        {
            if (_hasEnded)
                return;
            ServeWaiting();
            try
            {
                Find(_library.Find<SoundRecipe>(name)!);
            }
            catch (ContentException)
            {
                // The mistakes of the sound are reported when something uses it.
            }
        }
    }

    private void ServeWaiting()
    {
        while (!_hasEnded && _waiting.TryDequeue(out var voice))
            voice.Recording = Find(voice.Clip);
    }

    private Recording Find(AudioClip clip)
    {
        if (_made.TryGetValue(clip, out var recording))
            return recording;
        if (clip is not MusicRecipe tune)
            return _made[clip] = new MemoryRecording(Render(clip));
        _made[clip] = recording = FindTune(tune);
        _tunes.Enqueue(clip);
        if (_tunes.Count > KeptTunes)
            _made.TryRemove(_tunes.Dequeue(), out _);
        return recording;
    }

    /// <summary>Finds or makes a tune. If possible the disk keeps it: in memory it would take many megabytes.</summary>
    private Recording FindTune(MusicRecipe tune)
    {
        var key = BakeKey.Of("tune", tune);
        if (_bakes.Open(key) is { } kept)
            return new FileRecording(kept);
        var samples = Render(tune);
        if (samples.Length > 0)
            _bakes.Write(key, writer => writer.Write(MemoryMarshal.AsBytes(samples.AsSpan())));
        return _bakes.Open(key) is { } written ? new FileRecording(written) : new MemoryRecording(samples);
    }

    private static short[] Render(AudioClip clip)
    {
        try
        {
            return clip.Render();
        }
        catch (Exception error)
        {
            // The game goes on without the clip.
            Log.Error($"The clip '{clip.Name}' cannot be made: {error.Message}", error);
            return [];
        }
    }
}
