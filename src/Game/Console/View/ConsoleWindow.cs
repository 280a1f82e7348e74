using System.Numerics;

namespace Tidemark.Game;

/// <summary>A group of tools under a heading.</summary>
public sealed class ConsoleWindow : BaseContainerView, ILayoutSpacingApi, ILayoutPaddingApi
{
    [Authored] private SceneObject _captionRoot = null!;
    [Authored] private Text _captionText = null!;
    [Authored] private Column _layout = null!;

    public float Spacing { get => _layout.Spacing.Y; set => _layout.Spacing = new Vector2(value); }
    public Edges Padding { get => _layout.Padding; set => _layout.Padding = value; }

    /// <summary>An empty text hides the heading.</summary>
    public string Caption
    {
        get => _captionText.Value;
        set
        {
            _captionText.Value = value;
            _captionRoot.SetActive(value.Length > 0);
        }
    }

    public static ConsoleWindow Create() => InternalResources.CreateFromResource<ConsoleWindow>("Controls/ConsoleWindow");
}
