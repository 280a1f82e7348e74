namespace Tidemark.Game;

/// <summary>The frame in which a value is written.</summary>
public sealed class InputFieldView : SizedWidgetView
{
    public InputField InputField => field ??= GetComponent<InputField>()!;
    public bool IsFocused => InputField.IsEditing;
    public string Text { get => InputField.Value; set => InputField.Value = value; }

    public static InputFieldView CreateView() => InternalResources.CreateFromResource<InputFieldView>("Controls/InputFieldView");
}
