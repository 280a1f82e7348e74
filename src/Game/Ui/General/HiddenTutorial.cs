namespace Tidemark.Game;

/// <summary>Keeps the pointers of the tutorial away while any dialog wants it, in whatever order they close.</summary>
internal sealed class HiddenTutorial
{
    private readonly HashSet<object> _owners = [];
    private TutorialController? _hidden;

    public static HiddenTutorial Current => World.Current.State<HiddenTutorial>();

    public void Hide(object owner)
    {
        if (!_owners.Add(owner) || _owners.Count > 1)
            return;
        _hidden = TutorialController.Instance is { Visible: true } tutorial ? tutorial : null;
        _hidden?.Visible = false;
    }

    public void Release(object owner)
    {
        if (_owners.Remove(owner) && _owners.Count == 0 && _hidden.IsAlive())
            _hidden.Visible = true;
    }
}
