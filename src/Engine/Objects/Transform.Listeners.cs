namespace Tidemark.Engine;

public sealed partial class Transform
{
    private List<IPlaceListener>? _listeners;

    internal void AddListener(IPlaceListener listener)
    {
        (_listeners ??= new List<IPlaceListener>(1)).Add(listener);
        // The place is read once here, as only a place that has been read announces its next change.
        Refresh();
    }

    internal void RemoveListener(IPlaceListener listener) => _listeners?.Remove(listener);

    internal void AnnouncePlace()
    {
        if (_listeners is null)
            return;
        foreach (var listener in _listeners)
            listener.OnPlaceChanged();
    }
}
