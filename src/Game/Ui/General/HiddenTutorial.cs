namespace Tidemark.Game;

/// <summary>Hides the pointers of the tutorial while at least one dialog asks for it.</summary>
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
