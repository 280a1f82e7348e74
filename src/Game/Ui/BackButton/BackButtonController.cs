namespace Tidemark.Game;

/// <summary>Remembers what is open, in the order in which it was opened.</summary>
public class BackButtonController : IBackButtonController
{
    /// <summary>Seconds in which a press still belongs to something that has closed by itself, and a closing to the press before it.</summary>
    private const float Late = 1;

    private readonly List<IBackButtonHandler> _handlers = [];
    private double _leftAt = double.NegativeInfinity;       // by a press
    private double _goneAt = double.NegativeInfinity;       // by itself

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
        if (_handlers.Remove(handler) && Now - _leftAt > Late)
            _goneAt = Now;
    }

    public bool PropagateBackButtonPressed()
    {
        if (!IsEnabled)
            return true;
        for (var i = _handlers.Count - 1; i >= 0; i--)
        {
            var args = new BackButtonPressedEventArgs();
            _leftAt = Now;
            _handlers[i].OnBackButtonPressed(args);
            if (args.Result == BackButtonPressedEventResult.Suppress)
                _leftAt = double.NegativeInfinity;
            if (args.Result != BackButtonPressedEventResult.PassThrough)
                return true;
        }
        return Now - _goneAt < Late;
    }
}
