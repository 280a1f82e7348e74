namespace Tidemark.Game;

/// <summary>Remembers what the back button can close, in the order in which it was opened.</summary>
public class BackButtonController : IBackButtonController
{
    /// <summary>Seconds. If something closes by itself just before the player presses the back button, he meant to close it. For this long, a press does not offer to leave the game.</summary>
    private const float Late = 1;

    private readonly List<IBackButtonHandler> _handlers = [];
    private double _pressedAt = double.NegativeInfinity;    // when a handler last got a press, and may have closed because of that
    private double _goneAt = double.NegativeInfinity;       // when something last closed without the back button

    public bool IsEnabled { get; set; } = true;
    public int Count => _handlers.Count;

    private static double Now => World.Current.Clock.UnscaledTime;

    public void Add(IBackButtonHandler handler)
    {
        if (_handlers.Contains(handler))
            Log.Warning($"The handelr {handler} already exists in queue.");
        else
            _handlers.Add(handler);
    }

    public void Remove(IBackButtonHandler handler)
    {
        if (_handlers.Remove(handler) && Now - _pressedAt > Late)
            _goneAt = Now;
    }

    public bool PropagateBackButtonPressed()
    {
        if (!IsEnabled)
            return true;
        for (var i = _handlers.Count - 1; i >= 0; i--)
        {
            var args = new BackButtonPressedEventArgs();
            _pressedAt = Now;
            _handlers[i].OnBackButtonPressed(args);
            if (args.Result == BackButtonPressedEventResult.Suppress)
                _pressedAt = double.NegativeInfinity;
            if (args.Result != BackButtonPressedEventResult.PassThrough)
                return true;
        }
        return Now - _goneAt < Late;
    }
}
