namespace Tidemark.Game;

/// <summary>One improvement of a gem mine on the <see cref="LibraryScreen"/>.</summary>
public sealed class ResourceMineGradeItemView : TrackItemView
{
    private const string Placement = "library";

    [Authored] private List<GradeDescription> _gradeDescriptions = [];

    private int _index;

    public ResourceMineGradeSettings GradeSettings { get; private set; }

    public void Initialize(ResourceMineGradeSettings grade, int index)
    {
        (GradeSettings, _index) = (grade, index);
        if (_gradeDescriptions.Find(description => description.ResourceType == grade.ResourceType && description.GradeType == grade.Type) is { } picture)
            World.Instantiate(picture.ViewTemplate, GradeDescriptionRoot).Initialize(GameSettings.Instance.GetResourceIcon(grade.ResourceType), grade.Level);
        UpdateState();
        ShowPrice(grade.Price, Placement);
        var value = grade.GradeValueDescription ?? "";
        Describe(grade.GradeDescriptionKey, value, isNamedWhenOwned: value.Length > 0);
    }

    /// <summary>The index counts from the improvement that is on offer.</summary>
    public override State GetState()
    {
        if (!GameSettings.Instance.IsResourceMineUnlocked(GradeSettings.ResourceType) || _index > 0)
            return State.Locked;
        return _index == 0 ? State.Unlocked : State.Purchased;
    }

    protected override void OnPurchased() { }
    protected override void ShowHint(Action<bool> callback) => NotEnough.Scrolls(callback);

    /// <summary>Which picture belongs to an improvement.</summary>
    private sealed class GradeDescription
    {
        [field: Authored] public ResourceType ResourceType { get; private set; }
        [field: Authored] public GradeType GradeType { get; private set; }
        [field: Authored] public ResourceMineGradeView ViewTemplate { get; private set; } = null!;
    }
}
