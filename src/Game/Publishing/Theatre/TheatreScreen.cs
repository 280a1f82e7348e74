namespace Tidemark.Game;

/// <summary>A short play in place of an advert. The player gets his reward if he has seen the play to its end.</summary>
public sealed class TheatreScreen : PopupScreen<TheatreScreen, TheatreScreen.Input, object>, IUnaskedScreen
{
    private const float GoodbyeTime = 1.2f;             // seconds
    private const float Faded = 0.3f;                   // below this alpha the player sees the level through the screen

    [Authored] private PaperTheatre _theatre = null!;
    [Authored] private BarFill _progress = null!;
    [Authored] private SceneObject _hint = null!;
    [Authored] private SceneObject _thanks = null!;
    [Authored] private Transform _gift = null!;

    private Action<bool>? _ended;
    private bool _isWatched;
    private bool _leavesByItself;

    public static bool IsAvailable => World.Current.Content.HasScene(UIScreenLayout.GetSceneName<TheatreScreen>());

    protected override bool PausesGame => true;

    /// <param name="Ended">Called once. The value is true if the player has seen the play to its end.</param>
    public sealed record Input(Action<bool> Ended);

    protected override void OnLoaded(Input parameters)
    {
        _ended = parameters.Ended;
        base.OnLoaded(parameters);
    }

    protected override void OnUpdate()
    {
        // When the screen closes by itself and has mostly faded, clicks go to the level behind it.
        if (_leavesByItself && RootGroup is { Alpha: < Faded } group)
            group.BlocksPointer = false;
        _progress.Amount = Math.Clamp(_theatre.Time / _theatre.Length, 0, 1);
        if (_theatre.IsOver && !_isWatched && !IsClosing)
            StartRoutine(SayGoodbye());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        End(isWatched: false);
    }

    private void End(bool isWatched)
    {
        var ended = _ended;
        _ended = null;
        ended?.Invoke(isWatched);
    }

    private IEnumerator<Wait> SayGoodbye()
    {
        _isWatched = true;
        End(isWatched: true);
        _hint.SetActive(false);
        _thanks.SetActive(true);
        _gift.LightBounce(2, 1.35f, 0.9f, 0, 0.15f);
        yield return Wait.UnscaledSeconds(GoodbyeTime);
        _leavesByItself = !IsClosing;
        Close(null);
    }
}
