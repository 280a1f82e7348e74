namespace Tidemark.Game;

/// <summary>What lies over every level: the counters of the wallet, and the shadow under which screens load.</summary>
public class HudManager : PolymorphicComponentSingleton<HudManager>
{
    private const float CoverTime = 0.2f;

    [Authored] private Canvas _canvas = null!;
    [Authored] private Box _rootTransform = null!;
    [Authored] private Box _overlayRootTransform = null!;               // holds widgets that are drawn over all others
    [Authored] private List<CurrencyDefinition> _currencyDefinitions = [];      // this list and the next have the order of Currency
    [Authored] private List<CurrencyControl> _currencyControls = [];
    [Authored] private UIShadow _shadow = null!;

    /// <exception cref="NullReferenceException">No loaded scene has a HUD; ask <see cref="PolymorphicComponentSingleton{T}.HasInstance"/> first.</exception>
    public static HudManager Instance => GetInstanceOnScene<HudManager>()!;

    public Canvas Canvas => _canvas;
    public Box RootTransform => _rootTransform;
    public Box OverlayRootTransform => _overlayRootTransform;

    /// <summary>Metres for each unit of the HUD.</summary>
    public float GlobalUIScale => _canvas.Transform.LocalScale.X;

    public CurrencyDefinition GetCurrencyDefinition(int idx) => _currencyDefinitions[idx];
    public CurrencyControl GetCurrencyControl(int idx) => _currencyControls[idx];

    public void ShowTransitShadow(Action? callback = null, float delay = 0) => _shadow.Show(callback, delay, CoverTime);
    public void HideTransitShadow(Action? callback = null, float delay = 0) => _shadow.Hide(callback, delay);
    public void EnableTransitShadow(bool enable) => _shadow.Enable(enable);

    protected override void OnEnabled()
    {
        _canvas.Camera = UICamera.Instance?.Camera;
        // Registers the HUD. Without this, HasInstance would be false until other code happens to ask for the HUD.
        GetInstanceOnScene<HudManager>(allowNull: true);
    }

    protected override void OnCreated()
    {
        if (_currencyDefinitions.Count != _currencyControls.Count)
        {
            Log.Error("HUD Manager: Wrong currencies setup. Each definition should be paired with a control!");
            return;
        }
        for (var i = 0; i < _currencyControls.Count; i++)
            _currencyControls[i].Init(_currencyDefinitions[i], 0);
    }
}
