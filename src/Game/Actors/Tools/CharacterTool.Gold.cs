namespace Tidemark.Game;

// For a while the hero can have a golden tool, which breaks everything at one blow.
public sealed partial class CharacterTool
{
    [Authored] private bool _useGoldMaterial;
    [Authored] private Renderer? _meshRenderer;
    [Authored] private Renderer? _nonGoldMeshRenderer;          // hidden while the tool looks golden
    [Authored] private int _materialIndex;
    [Authored] private Material? _defaultMaterial;
    [Authored] private UpgradeType _upgradeType = UpgradeType.None;

    private PlayerBoostController? _boosts;

    public void SetGoldMaterial() => SetMaterial(World.Content.Find<Material>("Gold"), isGold: true);
    public void SetDefaultMaterial() => SetMaterial(_defaultMaterial, isGold: false);

    protected override void OnEnabled()
    {
        _boosts = _useGoldMaterial ? PlayerBoostController.Instance : null;
        if (_boosts is null)
            return;
        _boosts.OfferCreated += OnOfferCreated;
        _boosts.OfferExpired += OnOfferExpired;
        if (_boosts.HasActive(_upgradeType))
            SetGoldMaterial();
        else
            SetDefaultMaterial();
    }

    protected override void OnDisabled()
    {
        if (_boosts is null)
            return;
        _boosts.OfferCreated -= OnOfferCreated;
        _boosts.OfferExpired -= OnOfferExpired;
        _boosts = null;
    }

    private void OnOfferCreated(UpgradeType type, float seconds)
    {
        if (type == _upgradeType)
            SetGoldMaterial();
    }

    private void OnOfferExpired(UpgradeType type)
    {
        if (type == _upgradeType)
            SetDefaultMaterial();
    }

    private void SetMaterial(Material? material, bool isGold)
    {
        if (material is not null && _meshRenderer?.Materials is { } materials && _materialIndex < materials.Count)
            materials[_materialIndex] = material;
        _nonGoldMeshRenderer?.Enabled = !isGold;
    }
}
