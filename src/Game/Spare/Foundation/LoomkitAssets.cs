namespace Tidemark.Game;

/// <summary>Content for common services. No service reads it yet.</summary>
public sealed class LoomkitAssets : ScriptableSingleton<LoomkitAssets>
{
    [Authored] private string _inputActionsAsset = "";      // the file with the input actions
    [Authored] private string _backButtonAction = "";
    [Authored] private Sprite? _radialGradientSprite;
    [Authored] private Sprite? _radialGradientInvertedSprite;

    /// <summary>Reads a new set of the input actions at each call.</summary>
    public InputActions? InputActionsAsset => World.Current.Content.ReadText(_inputActionsAsset) is { } json ? InputActions.FromJson(json) : null;

    public InputAction? BackButtonAction => InputActionsAsset?.Find(_backButtonAction);
    public Sprite? RadialGradientSprite => _radialGradientSprite;
    public Sprite? RadialGradientInvertedSprite => _radialGradientInvertedSprite;
}
