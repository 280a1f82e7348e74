namespace Tidemark.Game;

/// <summary>Remembers what is open, in the order in which it was opened.</summary>
public class BackButtonController : IBackButtonController
{
    private readonly List<IBackButtonHandler> _handlers = [];

    public bool IsEnabled { get; set; } = true;
    public int Count => _handlers.Count;

    public void Add(IBackButtonHandler handler)
    {
        if (_handlers.Contains(handler))
            Log.Warning($"The handelr {handler} already exists in queue.");
        else
            _handlers.Add(handler);
    }

    public void Remove(IBackButtonHandler handler) => _handlers.Remove(handler);

    public bool PropagateBackButtonPressed()
    {
        if (!IsEnabled)
            return true;
        for (var i = _handlers.Count - 1; i >= 0; i--)
        {
            var args = new BackButtonPressedEventArgs();
            _handlers[i].OnBackButtonPressed(args);
            if (args.Result != BackButtonPressedEventResult.PassThrough)
                return true;
        }
        return false;
    }
}
