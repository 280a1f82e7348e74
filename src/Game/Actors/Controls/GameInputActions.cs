namespace Tidemark.Game;

/// <summary>The input actions that the content defines, such as steering the hero. Other keys, such as Escape, are not among them.</summary>
public sealed partial class GameInputActions : IDisposable
{
    private const string DefaultSchemeName = "Default";

    public GameInputActions()
    {
        asset = InputActions.FromJson(World.Current.Content.ReadText("GameInputActions.inputs.json") ?? throw new InvalidOperationException("The content has no input actions."));
        Player = new PlayerActions(asset.Map("Player"));
        General = new GeneralActions(asset.Map("General"));
        Cheats = new CheatsActions(asset.Map("Cheats"));
    }

    public static GameInputActions Current => World.Current.State<GameInputActions>();

    public InputActions asset { get; }

    public PlayerActions Player { get; }
    public GeneralActions General { get; }
    public CheatsActions Cheats { get; }

    public IReadOnlyList<InputScheme> controlSchemes => asset.Schemes;
    public InputScheme DefaultScheme => asset.Schemes.First(scheme => scheme.Name == DefaultSchemeName);
    public IEnumerable<InputBinding> bindings => asset.Bindings;

    /// <summary>Only bindings that match this mask work; without a mask all do.</summary>
    public InputBinding? bindingMask { get => asset.BindingMask; set => asset.BindingMask = value; }

    public void Enable() => asset.Enable();
    public void Disable() => asset.Disable();
    public void Dispose() => asset.Dispose();

    public bool Contains(InputAction action) => asset.Actions.Contains(action);

    /// <summary>An action by name, by "Map/Action" or by id.</summary>
    public InputAction? FindAction(string actionNameOrId, bool throwIfNotFound = false) =>
        asset.Find(actionNameOrId) ?? (throwIfNotFound ? throw new ArgumentException($"There is no action '{actionNameOrId}'.", nameof(actionNameOrId)) : null);

    /// <summary>The index of the first binding that matches, in the list of its action; -1 if none matches.</summary>
    public int FindBinding(InputBinding mask, out InputAction? action)
    {
        foreach (var candidate in asset.Actions)
        {
            for (var i = 0; i < candidate.Bindings.Count; i++)
            {
                if (!candidate.Bindings[i].Matches(mask))
                    continue;
                action = candidate;
                return i;
            }
        }
        action = null;
        return -1;
    }
}
