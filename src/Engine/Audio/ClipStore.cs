using System.Collections.Concurrent;

namespace Tidemark.Engine;

/// <summary>
/// Makes the samples of clips on a thread of its own and keeps them: sounds for the whole run, of music the last four pieces: a
/// place has a tune and its air, and a fight or a page may lie over them.
/// </summary>
public sealed class ClipStore : IDisposable
{
    private const int KeptTunes = 4;

    private readonly ConcurrentDictionary<AudioClip, short[]> _made = [];
    private readonly ConcurrentQueue<Voice> _waiting = [];
    private readonly Queue<AudioClip> _tunes = [];
    private readonly AutoResetEvent _bell = new(false);
    private readonly Thread _thread;
    private volatile bool _hasEnded;
    private volatile ContentLibrary? _library;

    public ClipStore()
    {
        _thread = new Thread(Work) { IsBackground = true, Name = "Sounds", Priority = ThreadPriority.BelowNormal };
        _thread.Start();
    }

    /// <summary>Gives a voice its samples: at once when they are there, else as soon as they are made.</summary>
    public void Serve(Voice voice)
    {
        voice.Samples = _made.GetValueOrDefault(voice.Clip);
        if (voice.Samples is not null)
            return;
        _waiting.Enqueue(voice);
        _bell.Set();
    }

    /// <summary>Makes all sounds of the game in the background. Whoever waits for one still comes first.</summary>
    public void MakeAll(ContentLibrary library)
    {
        _library = library;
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
        while (!_hasEnded)
        {
            ServeWaiting();
            if (Interlocked.Exchange(ref _library, null) is { } library)
                MakeSounds(library);
            else
                _bell.WaitOne();
        }
    }

    private void MakeSounds(ContentLibrary library)
    {
        foreach (var name in library.Names<SoundRecipe>())
        {
            if (_hasEnded)
                return;
            ServeWaiting();
            try
            {
                Find(library.Find<SoundRecipe>(name)!);
            }
            catch (ContentException)
            {
                // Whoever uses the sound reports its mistakes.
            }
        }
    }

    private void ServeWaiting()
    {
        while (!_hasEnded && _waiting.TryDequeue(out var voice))
            voice.Samples = Find(voice.Clip);
    }

    private short[] Find(AudioClip clip)
    {
        if (_made.TryGetValue(clip, out var samples))
            return samples;
        _made[clip] = samples = Render(clip);
        if (clip is not MusicRecipe)
            return samples;
        _tunes.Enqueue(clip);
        if (_tunes.Count > KeptTunes)
            _made.TryRemove(_tunes.Dequeue(), out _);
        return samples;
    }

    private static short[] Render(AudioClip clip)
    {
        try
        {
            return clip.Render();
        }
        catch (Exception error)
        {
            // The game goes on without it.
            Log.Error($"The clip '{clip.Name}' cannot be made: {error.Message}", error);
            return [];
        }
    }
}
