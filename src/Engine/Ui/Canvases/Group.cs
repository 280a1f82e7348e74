namespace Tidemark.Engine;

/// <summary>Fades a branch of widgets, keeps it from reacting, or lets touches through to the widgets behind it.</summary>
public sealed class Group : Component, INeedsBox
{
    [Authored] private float _alpha = 1;
    [Authored] private bool _isInteractable = true;
    [Authored] private bool _blocksPointer = true;
    [Authored] private bool _ignoresParents;

    /// <summary>The opacity, from 0 to 1.</summary>
    public float Alpha { get => _alpha; set => _alpha = value; }

    /// <summary>Whether buttons and the like react.</summary>
    public bool IsInteractable { get => _isInteractable; set => Change(ref _isInteractable, value); }

    /// <summary>Whether this branch takes touches; else they reach the widgets behind it.</summary>
    public bool BlocksPointer { get => _blocksPointer; set => Change(ref _blocksPointer, value); }

    /// <summary>Whether the groups around this one have no effect on its branch.</summary>
    public bool IgnoresParents { get => _ignoresParents; set => Change(ref _ignoresParents, value); }

    /// <summary>The nearest group around this one.</summary>
    internal Group? Outer { get; set; }

    internal float WholeAlpha => Inherited is { } outer ? Alpha * outer.WholeAlpha : Alpha;
    internal bool BlocksAll => BlocksPointer && Inherited is not { BlocksAll: false };

    private Group? Inherited => IgnoresParents ? null : Outer;

    /// <summary>Whether the groups on an element and on its parents let it react to the player.</summary>
    public static bool LetsInteract(Component element)
    {
        for (var level = element.Transform; level is not null; level = level.Parent)
        {
            if (!level.SceneObject.TryGetComponent<Group>(out var group) || !group.Enabled)
                continue;
            if (!group.IsInteractable)
                return false;
            if (group.IgnoresParents)
                return true;
        }
        return true;
    }

    /// <summary>The opacity that the groups around an element leave it, from 0 to 1.</summary>
    public static float GetAlpha(Component element)
    {
        for (var level = element.Transform; level is not null; level = level.Parent)
        {
            if (level.SceneObject.TryGetComponent<Group>(out var group) && group.Enabled)
                return group.WholeAlpha;
        }
        return 1;
    }

    protected internal override void OnEnabled() => Announce();
    protected internal override void OnDisabled() => Announce();

    private void Change(ref bool field, bool value)
    {
        if (field == value)
            return;
        field = value;
        if (IsActiveAndEnabled)
            Announce();
    }

    private void Announce()
    {
        if (TryGetComponent<Box>(out var box))
            Canvas.MarkTree(box);
        Announce(SceneObject);
    }

    private void Announce(SceneObject place)
    {
        for (var i = 0; i < place.Components.Length; i++)
        {
            if (place.Components[i] is not IGroupListener listener || !place.Components[i].IsActiveAndEnabled)
                continue;
            try
            {
                listener.OnGroupChanged();
            }
            catch (Exception error)
            {
                World.Report(error, place.Components[i]);
            }
        }
        for (var i = 0; i < place.Transform.ChildCount; i++)
        {
            if (place.Transform.GetChild(i).SceneObject is { IsActiveInHierarchy: true } child)
                Announce(child);
        }
    }
}
