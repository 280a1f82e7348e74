namespace Tidemark.Game;

/// <summary>What the player can do with keys and fingers beside pressing buttons.</summary>
public sealed class GameInputActions : IDisposable
{
    private const string DefaultSchemeName = "Default";

    public GameInputActions()
    {
        asset = InputActions.FromJson(World.Current.Content.ReadText("GameInputActions.inputs.json") ?? throw new InvalidOperationException("The content has no input actions."));
        Player = new PlayerActions(asset.Map("Player"));
        General = new GeneralActions(asset.Map("General"));
        Cheats = new CheatsActions(asset.Map("Cheats"));
    }

    /// <summary>Those of the running game, made when first asked for.</summary>
    public static GameInputActions Current => World.Current.State<GameInputActions>();

    public InputActions asset { get; }

    public PlayerActions Player { get; }
    public GeneralActions General { get; }
    public CheatsActions Cheats { get; }

    public InputScheme DefaultScheme => asset.Schemes.First(scheme => scheme.Name == DefaultSchemeName);

    public void Enable() => asset.Enable();
    public void Disable() => asset.Disable();
    public void Dispose() => asset.Dispose();

    /// <summary>Moves the hero.</summary>
    public sealed class PlayerActions(InputMap map)
    {
        public InputAction Joystick { get; } = map.Find("Joystick")!;
        public bool enabled => map.IsEnabled;

        public void Enable() => map.Enable();
        public void Disable() => map.Disable();
    }

    /// <summary>Touches anywhere, for popups that close on them. It listens as long as one of its users needs it.</summary>
    public sealed class GeneralActions(InputMap map)
    {
        private int _users;

        public InputAction Touch { get; } = map.Find("Touch")!;
        public bool enabled => map.IsEnabled;

        public void Enable()
        {
            _users++;
            map.Enable();
        }

        /// <summary>Once for each <see cref="Enable"/>.</summary>
        public void Disable()
        {
            _users = Math.Max(0, _users - 1);
            if (_users == 0)
                map.Disable();
        }
    }

    /// <summary>For the developer console.</summary>
    public sealed class CheatsActions(InputMap map)
    {
        public InputAction OptionsKey { get; } = map.Find("OptionsKey")!;
        public bool enabled => map.IsEnabled;

        public void Enable() => map.Enable();
        public void Disable() => map.Disable();
    }
}
