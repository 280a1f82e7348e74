namespace Tidemark.Game;

/// <summary>Keeps the pointers of the tutorial away while any dialog wants it, in whatever order they close.</summary>
internal sealed class HiddenTutorial
{
    private readonly HashSet<object> _owners = [];
    private bool _wasVisible;

    public static HiddenTutorial Current => World.Current.State<HiddenTutorial>();

    private static TutorialController? Tutorial => GameManager.Instance?.TutorialController;

    public void Hide(object owner)
    {
        if (!_owners.Add(owner) || _owners.Count > 1)
            return;
        _wasVisible = Tutorial?.Visible == true;
        Tutorial?.Visible = false;
    }

    public void Release(object owner)
    {
        if (_owners.Remove(owner) && _owners.Count == 0 && Tutorial.IsAlive())
            Tutorial.Visible = _wasVisible;
    }
}
