namespace Tidemark.Game;

/// <summary>Switches touches, clicks, keys and the back button on and off together.</summary>
public sealed class CommonUserInputService : IUserInputService
{
    private bool _isEnabled = true;

    public bool IsEnabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            if (TouchesController is not null)
                TouchesController.IsEnabled = value;
            if (BackButtonController is not null)
                BackButtonController.IsEnabled = value;
        }
    }

    /// <summary>Switches touches, clicks and keys; null before <see cref="Run"/>.</summary>
    public ITouchesController? TouchesController { get; private set; }

    /// <summary>Knows what the back button closes; null before <see cref="Run"/>.</summary>
    public IBackButtonController? BackButtonController { get; private set; }

    public void Run(UserInputServiceConfig config)
    {
        TouchesController = config.TouchesController ?? new InputSystemTouchesController();
        BackButtonController = config.BackButtonController ?? new InputSystemBackButtonController();
    }
}
