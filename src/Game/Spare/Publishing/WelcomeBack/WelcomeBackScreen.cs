namespace Tidemark.Game;

/// <summary>Gives the player the goods that came in while he was away.</summary>
public sealed class WelcomeBackScreen : PopupScreen<WelcomeBackScreen, WelcomeBackScreen.Parameters, object>
{
    private const string Placement = "welcome_back_screen";

    [Authored] private RewardedVideoButtonModule _doubleButton = null!;
    [Authored] private LoomButton _takeButton = null!;
    [Authored] private Transform _welcomeBackElementContent = null!;
    [Authored] private WelcomeBackElement _element = null!;

    private IReadOnlyList<WelcomeBackData> _elements = [];

    protected override float ClosingTime => 0.2f;

    /// <summary>The back button takes the goods too, so that nobody loses what his island has earned.</summary>
    public override void OnBackButtonPressed(IBackButtonPressedEventArgs args)
    {
        if (Interactable && Edition.GameCtrl.ShowBackCloseView)
            Take(1);
    }

    protected override void OnCreated()
    {
        _doubleButton.AdsPlacement = "extra_mfzs";
        _doubleButton.AdImpressionCompleted += (_, video) =>
        {
            if (video.IsWatched)
                Take(2);
        };
        _takeButton.OnClick += () => Take(1);
    }

    protected override void OnLoaded(Parameters parameters)
    {
        _elements = parameters.WelcomeBackData;
        foreach (var (type, value) in _elements)
            World.Instantiate(_element, _welcomeBackElementContent).Initialize(type, value);
        base.OnLoaded(parameters);
    }

    private void Take(int factor)
    {
        // The panel may already be closing when a video ends.
        if (IsClosing)
            return;
        var place = Location.Instance?.PlayerCharacter?.Transform.Position ?? GameSaveData.Current.GetCurrentPosition(default, isFixed: false);
        foreach (var (type, value) in _elements)
            Resource.CreateSet(type, place, value * factor, ResourceBehaviourType.Owed | ResourceBehaviourType.DontWaste, Placement);
        Close(null);
    }

    public readonly record struct WelcomeBackData(ResourceType Type, int Value);

    public sealed record Parameters(params IReadOnlyList<WelcomeBackData> WelcomeBackData);
}
