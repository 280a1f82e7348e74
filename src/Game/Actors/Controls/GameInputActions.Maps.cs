namespace Tidemark.Game;

// Actions are switched on and off by groups, called maps. Here each map has only one action.
public sealed partial class GameInputActions
{
    /// <summary>Hears when the action starts, changes and ends.</summary>
    public interface IPlayerActions
    {
        void OnJoystick(InputAction context);
    }

    /// <inheritdoc cref="IPlayerActions"/>
    public interface IGeneralActions
    {
        void OnTouch(InputAction context);
    }

    /// <inheritdoc cref="IPlayerActions"/>
    public interface ICheatsActions
    {
        void OnOptionsKey(InputAction context);
    }

    public abstract class MapActions(InputMap map, string action)
    {
        private Action<InputAction>? _listener;

        public bool enabled => map.IsEnabled;

        protected InputAction Action { get; } = map.Find(action) ?? throw new ArgumentException($"The map '{map.Name}' has no action '{action}'.", nameof(action));

        public InputMap Get() => map;
        public virtual void Enable() => map.Enable();
        public virtual void Disable() => map.Disable();

        /// <param name="listener">Replaces the earlier listener; null only removes it.</param>
        protected void Listen(Action<InputAction>? listener)
        {
            Action.Started -= _listener;
            Action.Performed -= _listener;
            Action.Canceled -= _listener;
            _listener = listener;
            Action.Started += listener;
            Action.Performed += listener;
            Action.Canceled += listener;
        }
    }

    /// <summary>Moves the hero.</summary>
    public sealed class PlayerActions(InputMap map) : MapActions(map, "Joystick")
    {
        public InputAction Joystick => Action;

        public void SetCallbacks(IPlayerActions? instance) => Listen(instance is null ? null : instance.OnJoystick);
    }

    /// <summary>A touch anywhere on the screen, by one finger at a time. An open popup closes when the player touches the screen beside it.</summary>
    public sealed class GeneralActions(InputMap map) : MapActions(map, "Touch")
    {
        private int _users;

        public InputAction Touch => Action;

        public void SetCallbacks(IGeneralActions? instance) => Listen(instance is null ? null : instance.OnTouch);

        public override void Enable()
        {
            _users++;
            base.Enable();
        }

        /// <summary>To be called once for each <see cref="Enable"/>.</summary>
        public override void Disable()
        {
            _users = Math.Max(0, _users - 1);
            if (_users == 0)
                base.Disable();
        }
    }

    /// <summary>A key for developers, which the game itself does not use.</summary>
    public sealed class CheatsActions(InputMap map) : MapActions(map, "OptionsKey")
    {
        public InputAction OptionsKey => Action;

        public void SetCallbacks(ICheatsActions? instance) => Listen(instance is null ? null : instance.OnOptionsKey);
    }
}
