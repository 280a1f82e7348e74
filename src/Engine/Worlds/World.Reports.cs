namespace Tidemark.Engine;

public sealed partial class World
{
    private readonly List<Component> _listeners = [];
    private bool _isPaused;

    /// <summary>Called at a good moment to save: the player turned to another window.</summary>
    public event Action? SaveWanted;

    /// <summary>Tells both colliders about a trigger contact.</summary>
    public void ReportTrigger(TriggerPhase phase, Collider first, Collider second)
    {
        Tell(phase, first, second);
        Tell(phase, second, first);
    }

    /// <summary>Tells the components that the game pauses, or that it goes on again. The game pauses while its window is hidden, and before it ends.</summary>
    public void ReportPause(bool paused)
    {
        if (_isPaused == paused)
            return;
        _isPaused = paused;
        Platform.Sound.Pause(paused);
        if (paused)
            Ui.EndAllGestures();
        Announce(Callbacks.ApplicationPause, paused);
        if (paused)
            Preferences.Flush();
    }

    public void ReportFocus(bool focused)
    {
        Announce(Callbacks.ApplicationFocus, focused);
        if (!focused)
            SaveWanted?.Invoke();
    }

    /// <summary>Tells a falling or rolling body which collider it has hit. Null stands for the ground.</summary>
    public void ReportCollision(RigidBody body, Collider? other)
    {
        var place = body.SceneObject;
        for (var i = 0; i < place.Components.Length; i++)
        {
            var component = place.Components[i];
            if (!component.IsActiveAndEnabled || !component.Kind.Has(Callbacks.Collision))
                continue;
            try
            {
                component.OnCollisionEnter(other);
            }
            catch (Exception error)
            {
                Report(error, component);
            }
        }
    }

    private void Tell(TriggerPhase phase, Collider listener, Collider other)
    {
        Tell(phase, listener.SceneObject, other);
        if (listener.Body != listener.SceneObject)
            Tell(phase, listener.Body, other);
    }

    private void Tell(TriggerPhase phase, SceneObject place, Collider other)
    {
        // By index: a handler may add and remove components.
        for (var i = 0; i < place.Components.Length; i++)
        {
            // A handler may have just switched the other collider off. Nobody will be told when it leaves, so the remaining components must not be told that it came.
            if (!other.IsActiveAndEnabled)
                return;
            var component = place.Components[i];
            if (!component.IsActiveAndEnabled || !component.Kind.Has(phase == TriggerPhase.Stay ? Callbacks.TriggerStay : Callbacks.Trigger))
                continue;
            try
            {
                if (phase == TriggerPhase.Enter)
                    component.OnTriggerEnter(other);
                else if (phase == TriggerPhase.Stay)
                    component.OnTriggerStay(other);
                else
                    component.OnTriggerExit(other);
            }
            catch (Exception error)
            {
                Report(error, component);
            }
        }
    }

    private void Announce(Callbacks callback, bool value)
    {
        _listeners.Clear();
        _index.All(_listeners, includeInactive: false);
        foreach (var component in _listeners.ToArray())
        {
            if (component.Kind.Has(callback) && component.Is(ComponentState.Created) && !component.IsDestroyed)
                Life.Call(component, callback, value);
        }
    }
}
