using System.Reflection;
using System.Runtime.ExceptionServices;

namespace Tidemark.Engine;

/// <summary>Everything that is loaded, and the tick that moves it. Use it on the thread that made it; other threads post to <see cref="Tasks"/>.</summary>
public sealed partial class World : IDisposable
{
    [ThreadStatic]
    private static World? _current;

    private readonly World? _outerWorld = _current;
    private readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    private readonly Dictionary<Type, object> _states = [];

    /// <param name="startUtc">For tests and tools: the date at which the calendar starts. It then goes on with the ticks instead of the computer's clock.</param>
    public World(ContentLibrary? content = null, DateTime? startUtc = null, Platform? platform = null)
    {
        Content = content ?? new ContentLibrary();
        Platform = platform ?? new Platform();
        Clock = new Clock(startUtc);
        KeptScene = _activeScene = new Scene(this, "Kept");
        Life = new Lifecycle(this);
        Removal = new Removal(this);
        Routines = new RoutineRunner(this);
        Files = new FileStore(Platform);
        Preferences = new Preferences(Files);
        Input = new InputSystem(this);
        Ui = new UiSystem(this);
        Physics = new PhysicsSystem(this);
        Navigation = new NavigationSystem(this);
        Animation = new AnimationSystem(this);
        Tweens = new TweenSystem(this);
        Particles = new ParticleSimulation(this);
        Graphics = new GraphicsSystem(this);
        Audio = new AudioSystem(this);
        _current = this;
        SynchronizationContext.SetSynchronizationContext(Tasks);
        // The last world has ended with a pause, which may still hold the sound.
        Platform.Sound.Pause(false);
    }

    /// <summary>The world of this thread.</summary>
    public static World Current => _current ?? throw new InvalidOperationException("This thread has no world. Scene objects belong to the main thread.");

    public static bool HasCurrent => _current is not null;

    public ContentLibrary Content { get; }
    public Platform Platform { get; }
    public Clock Clock { get; }
    public RandomSource Random { get; } = new(1);
    public MainThreadContext Tasks { get; } = new();
    public FileStore Files { get; }
    public Preferences Preferences { get; }
    public InputSystem Input { get; }
    public UiSystem Ui { get; }
    public PhysicsSystem Physics { get; }
    public NavigationSystem Navigation { get; }
    public AnimationSystem Animation { get; }
    public TweenSystem Tweens { get; }
    public ParticleSimulation Particles { get; }
    public GraphicsSystem Graphics { get; }
    public AudioSystem Audio { get; }

    /// <summary>For tests: lets an exception of a callback leave <see cref="Tick"/> instead of only logging it.</summary>
    public bool ThrowsErrors { get; set; }

    internal Lifecycle Life { get; }
    internal Removal Removal { get; }
    internal RoutineRunner Routines { get; }

    /// <summary>The world's own object of a type, made when first asked for.</summary>
    public T State<T>() where T : class, new()
    {
        if (!_states.TryGetValue(typeof(T), out var state))
            _states.Add(typeof(T), state = Activator.CreateInstance(typeof(T), BindingFlags.DoNotWrapExceptions | BindingFlags.Public | BindingFlags.Instance, null, null, null)!);
        return (T)state;
    }

    public void Dispose()
    {
        if (!KeptScene.IsLoaded)
            return;
        if (_isTicking)
            throw new InvalidOperationException("End the world between two ticks.");
        try
        {
            ReportPause(true);
            Announce(Callbacks.ApplicationQuit, true);
            Removal.RemoveEverything();
            Preferences.Flush();
        }
        finally
        {
            Physics.Dispose();
            Platform.Dispose();
            SynchronizationContext.SetSynchronizationContext(_outerContext);
            _current = _outerWorld;
        }
    }

    /// <summary>Logs an exception that has left a callback, or throws it on in tests.</summary>
    internal void Report(Exception error, Component? culprit)
    {
        if (ThrowsErrors)
            ExceptionDispatchInfo.Throw(error);
        Log.Error(culprit is null ? error.Message : $"{culprit.GetType().Name} on '{culprit.Owner?.Path}': {error.Message}", error);
    }
}
