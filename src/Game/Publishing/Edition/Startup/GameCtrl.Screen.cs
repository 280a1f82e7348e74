namespace Tidemark.Game.Edition;

// What is on the screen, the back button, and the vibration of the device.
public sealed partial class GameCtrl
{
    private const string TutorStr = "TutorialController";

    private SceneObject? _tutorial;
    private bool _hasNewScenes = true;                  // whether a scene was loaded since the tutorial was last searched for
    private int _part;

    /// <summary>For a dialog that asks whether to leave the game. Here the HUD opens that dialog itself, so the event never comes.</summary>
    public event Action? OnOpenExitGame { add { } remove { } }

    /// <summary>Raised by <see cref="PressEscape"/>, for devices with a back button. On a desktop nobody calls that.</summary>
    public event Action? OnEscapeKey;

    /// <summary>Whether the window is at least twice as high as it is wide.</summary>
    public bool isTallScreen => World.Platform.Window.Size is var size && size.Y >= 2 * size.X;

    /// <summary>Whether a hand or a shade shows the player what to touch.</summary>
    public bool IsVisibleTutorial => Tutorial is { } tutorial && ShowsSomething(tutorial);

    /// <summary>The object that holds the hand and the shade; null before its scene is loaded.</summary>
    internal SceneObject? Tutorial
    {
        get
        {
            if (!_tutorial.IsAlive())
                _tutorial = _hasNewScenes ? FindTutorial() : null;
            return _tutorial;
        }
    }

    /// <param name="duration">Milliseconds.</param>
    public void PlayVibration(long duration) => Tessel.Current.Tool.ShockPhoneTime(duration);

    public void SetRetryPart(int part)
    {
        Log.Info($"mpart = {part}");
        _part = part;
    }

    public int GetRetryPart() => _part;

    /// <summary>Runs all listeners, even if one of them fails.</summary>
    public void dealEventAction(Action? action, string name)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(action))
        {
            var (type, method) = (handler.Method.DeclaringType?.Name, handler.Method.Name);
            Log.Info($"EscapeKey ACTION: [{type}.{method}]");
            try
            {
                handler();
            }
            catch (Exception error)
            {
                Log.Error($"{name} event invoke exception, Please REMOVE the action rightly. ACTION: [{type}.{method}]", error);
            }
        }
    }

    public void PressEscape() => dealEventAction(OnEscapeKey, nameof(OnEscapeKey));

    protected override void OnEnabled() => World.SceneLoaded += OnSceneLoaded;
    protected override void OnDisabled() => World.SceneLoaded -= OnSceneLoaded;

    private static SceneObject? Find(Scene scene)
    {
        foreach (var root in scene.Roots)
        {
            if (Find(root) is { } found)
                return found;
        }
        return null;
    }

    private static SceneObject? Find(SceneObject place)
    {
        if (place.Name == TutorStr)
            return place;
        foreach (var child in place.Transform.Children)
        {
            if (Find(child.SceneObject) is { } found)
                return found;
        }
        return null;
    }

    private void OnSceneLoaded(Scene scene) => _hasNewScenes = true;

    private SceneObject? FindTutorial()
    {
        _hasNewScenes = false;
        var found = Find(World.KeptScene);
        foreach (var scene in World.Scenes)
            found ??= Find(scene);
        return found;
    }

    private static bool ShowsSomething(SceneObject place)
    {
        if (!place.IsActiveInHierarchy)
            return false;
        if (place.Name != TutorStr)
            return true;
        foreach (var child in place.Transform.Children)
        {
            if (ShowsSomething(child.SceneObject))
                return true;
        }
        return false;
    }
}
