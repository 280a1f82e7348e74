using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tidemark.Desktop.Sound;

/// <summary>Plays the game's sounds on the system's usual device. Without a device the game goes on in silence.</summary>
internal sealed unsafe class SoundDevice : ISoundOutput, IDisposable
{
    private readonly VoiceMixer _mixer = new();
    private readonly float[] _block = new float[1024];
    private readonly GCHandle _self;
    private bool _hasSystem;
    private ClipStore? _clips;
    private SDL_AudioStream* _stream;

    public SoundDevice() => _self = GCHandle.Alloc(this);

    /// <summary>Opens the sound device, and begins to make the game's sounds in the background.</summary>
    public void Open(ContentLibrary content, BakeCache bakes)
    {
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_STREAM_ROLE, "Game"u8);
        AlsaChatter.Silence();
        _hasSystem = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (!_hasSystem)
        {
            Log.Warning($"There is no sound on this machine: {SDL_GetError()}");
            return;
        }
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(_self));
        OpenStream();
        _clips = new ClipStore(content, bakes);
    }

    public void Play(Voice voice)
    {
        if (_clips is null)
            return;
        _clips.Serve(voice);
        _mixer.Add(voice);
    }

    public void Pause(bool paused) => _mixer.IsPaused = paused;

    public void Dispose()
    {
        if (_hasSystem)
        {
            SDL_RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(_self));
            Close();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        _clips?.Dispose();
        _self.Free();
    }

    private void OpenStream()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = VoiceMixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(_self));
        if (_stream is null)
            Log.Info($"No device plays sound just now: {SDL_GetError()}");
        else
            SDL_ResumeAudioStreamDevice(_stream);
    }

    private void Close()
    {
        if (_stream is not null)
            SDL_DestroyAudioStream(_stream);
        _stream = null;
    }

    // When the player chooses another device, the system moves the stream there by itself.
    private void Handle(in SDL_AudioDeviceEvent change)
    {
        if (change.recording)
            return;
        if (change.type == SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED && _stream is not null && change.which == SDL_GetAudioStreamDevice(_stream))
            Close();
        if (_stream is null)
            OpenStream();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool OnEvent(nint self, SDL_Event* happened)
    {
        if (happened->Type is SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED or SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED)
            ((SoundDevice)GCHandle.FromIntPtr(self).Target!).Handle(happened->adevice);
        return true;
    }

    /// <summary>Called by the device's thread when it wants more samples.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint self, SDL_AudioStream* stream, int needed, int total)
    {
        var device = (SoundDevice)GCHandle.FromIntPtr(self).Target!;
        for (var left = needed / sizeof(float); left > 0;)
        {
            var block = device._block.AsSpan(0, Math.Min(left, device._block.Length));
            device._mixer.Mix(block);
            fixed (float* samples = block)
                SDL_PutAudioStreamData(stream, (nint)samples, block.Length * sizeof(float));
            left -= block.Length;
        }
    }
}
