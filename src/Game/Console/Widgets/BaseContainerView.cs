using System.Numerics;

namespace Tidemark.Game;

/// <summary>A widget that contains others.</summary>
public abstract class BaseContainerView : BaseWidgetView, IConsoleContainerWidget
{
    [Authored] private Group _canvasGroup = null!;

    private readonly List<IConsoleWidget> _widgets = [];

    public virtual IReadOnlyList<IConsoleWidget> Widgets => _widgets;
    public virtual bool Interactable { get => _canvasGroup.IsInteractable; set => _canvasGroup.IsInteractable = value; }

    public virtual void AddWidget(IConsoleWidget widget)
    {
        _widgets.Add(widget);
        widget.RectTransform.Transform.SetParent(Transform);
        widget.RectTransform.Transform.LocalScale = Vector3.One;
    }
}
