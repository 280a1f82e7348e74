namespace Tidemark.Game;

/// <summary>The root of a widget's template.</summary>
public abstract class BaseWidgetView : Component, INeedsBox, IConsoleWidget
{
    public virtual Box RectTransform => field ??= GetComponent<Box>()!;
    public virtual bool Visible { get => SceneObject.IsActive; set => SceneObject.SetActive(value); }

    /// <summary>Whether all containers around the widget are enabled.</summary>
    protected bool GetParentsAllowInteractions() => Group.LetsInteract(this);
}
