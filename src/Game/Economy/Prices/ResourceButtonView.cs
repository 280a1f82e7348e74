namespace Tidemark.Game;

/// <summary>Shows whether the player can buy the thing on a price button now, not yet, or no longer.</summary>
public sealed class ResourceButtonView : Component
{
    [Authored] private Plate _plate = null!;
    [Authored] private Graphic? _strokeButtonPart;
    [Authored] private Image _resourceIcon = null!;
    [Authored] private Color _mainColor = Color.White;                  // of the button's face
    [Authored] private Color _secondaryColor = Color.White;             // of the edge below the face
    [Authored] private Color _strokeColor = Color.White;
    [Authored] private Color _lockedMainColor = Color.White;
    [Authored] private Color _lockedSecondaryColor = Color.White;
    [Authored] private Color _lockedStrokeColor = Color.White;
    [Authored] private Color _soldMainColor = Color.White;
    [Authored] private Color _soldSecondaryColor = Color.White;
    [Authored] private Color _soldStrokeColor = Color.White;
    [Authored] private Material? _blacknwhiteMaterialSource;
    [Authored] private SceneObject? _priceLabel;
    [Authored] private SceneObject? _soldLabel;

    public void SetActive()
    {
        Paint(_mainColor, _secondaryColor, _strokeColor, isSold: false);
        _resourceIcon.Material = null;
    }

    public void SetNotAvailable()
    {
        Paint(_lockedMainColor, _lockedSecondaryColor, _lockedStrokeColor, isSold: false);
        _resourceIcon.Material = _blacknwhiteMaterialSource;
    }

    public void SetSold() => Paint(_soldMainColor, _soldSecondaryColor, _soldStrokeColor, isSold: true);

    private void Paint(Color face, Color edge, Color stroke, bool isSold)
    {
        _plate.Color = face;
        _plate.Edge = edge;
        _strokeButtonPart?.Color = stroke;
        _priceLabel?.SetActive(!isSold);
        _soldLabel?.SetActive(isSold);
    }
}
